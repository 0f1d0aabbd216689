import { useEffect, useId, useRef } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useLatest } from '@/platform/use-latest';
import { DEFAULT_HOST_NAME, removePortal, setPortal } from './portals';

export interface PortalViewProps extends ViewProps {
  /**
   * Raises the view above its siblings and lets it receive all touches. Otherwise, only its children receive
   * touches.
   */
  active?: boolean;
  activeZIndex?: number;
  hostName?: string;
  /** Replaces any other portal with the same name. */
  name?: string;
  /** Called instead of mounting the content immediately. Call `mount` when the content should appear. */
  handleOnMount?: (mount: () => void) => void;
  /**
   * Called instead of unmounting the content immediately. Call `unmount` when the content should disappear.
   */
  handleOnUnmount?: (unmount: () => void) => void;
}

const runImmediately = (callback: () => void) => callback();

/**
 * Renders its children in a `PortalHost`, by default above the screens. The children cannot read the React
 * contexts around the `PortalView`.
 */
export function PortalView({
  active = false,
  activeZIndex = 100,
  hostName = DEFAULT_HOST_NAME,
  name,
  handleOnMount = runImmediately,
  handleOnUnmount = runImmediately,
  style,
  ...props
}: PortalViewProps) {
  const generatedId = useId();
  const id = name ?? generatedId;
  const isMountedRef = useRef(false);
  const content = (
    <View
      {...props}
      pointerEvents={active ? 'auto' : 'box-none'}
      style={[StyleSheet.absoluteFill, style, active && { zIndex: activeZIndex }]}
    />
  );
  const latestPropsRef = useLatest({ content, handleOnMount, handleOnUnmount });

  useEffect(() => {
    if (isMountedRef.current) setPortal({ id, hostName, content });
  });
  useEffect(() => {
    latestPropsRef.current.handleOnMount(() => {
      isMountedRef.current = true;
      setPortal({ id, hostName, content: latestPropsRef.current.content });
    });
    return () => {
      isMountedRef.current = false;
      latestPropsRef.current.handleOnUnmount(() => removePortal(id));
    };
  }, [id, hostName]);
  return null;
}
