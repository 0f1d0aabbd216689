import { Children, isValidElement, type ReactNode, useEffect, useRef } from 'react';
import { useIsScreenFocused } from '@/components/overlays/modal-layer/use-is-screen-focused';
import { announce } from '@/platform/announce';

const getPlainText = (node: ReactNode): string =>
  Children.toArray(node)
    .map((child) =>
      isValidElement<{ children?: ReactNode }>(child) ? getPlainText(child.props.children) : child,
    )
    .join('');

interface AnnouncementProps {
  /** Whether to skip the initial text and announce only changes. */
  changesOnly?: boolean;
  /**
   * Whether the text is in an ARIA live region. The browser then announces changes itself, except while
   * another screen covers the text.
   */
  isLiveRegion?: boolean;
  children: ReactNode;
}

/**
 * Announces its text to screen readers without showing it. While another screen covers this one, the
 * announcement is delayed.
 */
export function Announcement({ changesOnly = false, isLiveRegion = false, children }: AnnouncementProps) {
  const text = getPlainText(children);
  const isFocused = useIsScreenFocused();
  const announcedTextRef = useRef(changesOnly ? text : '');
  const wasCoveredRef = useRef(false);
  useEffect(() => {
    if (isFocused && text !== announcedTextRef.current) {
      announcedTextRef.current = text;
      if (text && (!isLiveRegion || wasCoveredRef.current)) announce(text);
    }
    wasCoveredRef.current = !isFocused;
  }, [text, isFocused, isLiveRegion]);
  return null;
}
