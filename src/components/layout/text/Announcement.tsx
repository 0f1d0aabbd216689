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
  /** Whether to announce only changes, and not the initial text. */
  changesOnly?: boolean;
  /**
   * Whether the text is in a live region. Browsers announce its changes themselves, unless another screen
   * covers it.
   */
  isLive?: boolean;
  children: ReactNode;
}

/**
 * Announces its children to screen readers, and renders nothing. Waits while another screen covers this one.
 */
export function Announcement({ changesOnly = false, isLive = false, children }: AnnouncementProps) {
  const text = getPlainText(children);
  const isFocused = useIsScreenFocused();
  const announcedTextRef = useRef(changesOnly ? text : '');
  const wasCoveredRef = useRef(false);
  useEffect(() => {
    if (isFocused && text !== announcedTextRef.current) {
      announcedTextRef.current = text;
      if (text && (!isLive || wasCoveredRef.current)) announce(text);
    }
    wasCoveredRef.current = !isFocused;
  }, [text, isFocused, isLive]);
  return null;
}
