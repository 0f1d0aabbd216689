import { createElement, useEffect, useRef } from 'react';
import type { ModalProps } from 'react-native';

/** Stands in for the native `Modal` in component tests. React Native's own mock never reports, and layers wait for that. */
export function FakeModal(props: ModalProps) {
  const latest = useRef(props);
  latest.current = props;
  useEffect(() => {
    if (props.visible) latest.current.onShow?.(undefined as never);
    else latest.current.onDismiss?.();
  }, [props.visible]);
  return props.visible ? createElement('Modal', props) : null;
}
