import { Children, isValidElement, type ReactNode, useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import { useInFront } from '@/components/overlays/modal-layer/use-in-front';
import { device } from '@/platform/device';

const textOf = (node: ReactNode): string =>
  Children.toArray(node)
    .map((child) => (isValidElement<{ children?: ReactNode }>(child) ? textOf(child.props.children) : child))
    .join('');

/** Speaks its children when they appear or change. VoiceOver and TalkBack, unlike a browser, ignore the alert role. */
export function Announcement({ children }: { children: ReactNode }) {
  const text = textOf(children);
  const isInFront = useInFront();
  useEffect(() => {
    if (!text || !isInFront || device.os === 'web') return;
    // Queued, so that the errors of a form do not cut each other off.
    AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  }, [text, isInFront]);
  return null;
}
