import { type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

/** Calls a button disabled that still takes presses: react-native-web gives it that state only without them. */
export function useDisabledState(ref: Ref<View> | undefined, isDisabled: boolean) {
  const view = useRef<View>(null);
  useImperativeHandle(ref, () => view.current as View);
  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    if (!isDisabled) return undefined;
    element?.setAttribute('aria-disabled', 'true');
    return () => element?.removeAttribute('aria-disabled');
  }, [isDisabled]);
  return view;
}
