import { useEffect, useId, useRef } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { putEntry, removeEntry, SCREENS } from './portals';

export interface PortalViewProps extends ViewProps {
  /** Raises the view and lets it take all touches; otherwise only its children take some. */
  active?: boolean;
  activeZIndex?: number;
  hostName?: string;
  /** Replaces another portal of the same name. */
  name?: string;
  /** Lets the caller delay mounting and unmounting by calling the given function later. */
  handleOnMount?: (mount: () => void) => void;
  handleOnUnmount?: (unmount: () => void) => void;
}

const now = (act: () => void) => act();

/** Renders its children in a host above the screens. They do not see the React contexts around the `PortalView`. */
export function PortalView({
  active = false,
  activeZIndex = 100,
  hostName = SCREENS,
  name,
  handleOnMount = now,
  handleOnUnmount = now,
  style,
  ...props
}: PortalViewProps) {
  const ownId = useId();
  const id = name ?? ownId;
  const isMounted = useRef(false);
  const content = (
    <View
      {...props}
      pointerEvents={active ? 'auto' : 'box-none'}
      style={[StyleSheet.absoluteFill, style, active && { zIndex: activeZIndex }]}
    />
  );
  const latest = useRef({ content, handleOnMount, handleOnUnmount });
  latest.current = { content, handleOnMount, handleOnUnmount };

  useEffect(() => {
    if (isMounted.current) putEntry({ id, hostName, content });
  });
  useEffect(() => {
    latest.current.handleOnMount(() => {
      isMounted.current = true;
      putEntry({ id, hostName, content: latest.current.content });
    });
    return () => {
      isMounted.current = false;
      latest.current.handleOnUnmount(() => removeEntry(id));
    };
  }, [id, hostName]);
  return null;
}
