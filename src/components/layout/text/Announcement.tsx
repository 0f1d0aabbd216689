import { Children, isValidElement, type ReactNode, useEffect, useRef } from 'react';
import { useIsScreenFocused } from '@/components/overlays/modal-layer/use-is-screen-focused';
import { announce } from '@/platform/announce';

const textOf = (node: ReactNode): string =>
  Children.toArray(node)
    .map((child) => (isValidElement<{ children?: ReactNode }>(child) ? textOf(child.props.children) : child))
    .join('');

interface AnnouncementProps {
  /** Stays silent about the text that it mounts with, as a status does. */
  changesOnly?: boolean;
  /** The text stands in a live region, which the browser has spoken unless another screen covered it. */
  isLive?: boolean;
  children: ReactNode;
}

/**
 * Has screen readers speak its children, and renders nothing. What changes behind another screen is spoken when that
 * one has gone.
 */
export function Announcement({ changesOnly = false, isLive = false, children }: AnnouncementProps) {
  const text = textOf(children);
  const isInFront = useIsScreenFocused();
  const spoken = useRef(changesOnly ? text : '');
  const wasCovered = useRef(false);
  useEffect(() => {
    if (isInFront && text !== spoken.current) {
      spoken.current = text;
      if (text && (!isLive || wasCovered.current)) announce(text);
    }
    wasCovered.current = !isInFront;
  }, [text, isInFront, isLive]);
  return null;
}
