import { Children, isValidElement, type ReactNode, useEffect, useRef } from 'react';
import { AccessibilityInfo } from 'react-native';
import { useInFront } from '@/components/overlays/modal-layer/use-in-front';
import { device } from '@/platform/device';

const textOf = (node: ReactNode): string =>
  Children.toArray(node)
    .map((child) => (isValidElement<{ children?: ReactNode }>(child) ? textOf(child.props.children) : child))
    .join('');

/** Has VoiceOver or TalkBack speak a text. A browser needs a live region instead. */
export function announce(text: string) {
  if (!text || device.os === 'web') return;
  // Queued, so that the errors of a form do not cut each other off.
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
}

interface AnnouncementProps {
  /** Stays silent about the text that it mounts with, as a status does. */
  changesOnly?: boolean;
  children: ReactNode;
}

/** Speaks its children on phones, whose screen readers ignore the alert and status roles. Renders nothing. */
export function Announcement({ changesOnly = false, children }: AnnouncementProps) {
  const text = textOf(children);
  const isInFront = useInFront();
  const previous = useRef(text);
  useEffect(() => {
    const hasChanged = text !== previous.current;
    previous.current = text;
    if (isInFront && (hasChanged || !changesOnly)) announce(text);
  }, [text, isInFront, changesOnly]);
  return null;
}
