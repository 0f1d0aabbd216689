import { createElement, useEffect } from 'react';
import type { ModalProps } from 'react-native';
import { useLatest } from '@/platform/use-latest';

/**
 * Replaces the native `Modal` in component tests. React Native's own mock never calls `onShow` and
 * `onDismiss`, which layers wait for.
 */
export function FakeModal(props: ModalProps) {
  const propsRef = useLatest(props);
  useEffect(() => {
    if (props.visible) propsRef.current.onShow?.(undefined as never);
    else propsRef.current.onDismiss?.();
  }, [props.visible]);
  return props.visible ? createElement('Modal', props) : null;
}
