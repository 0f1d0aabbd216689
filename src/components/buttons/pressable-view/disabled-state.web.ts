import { type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import type { PressableProps, ViewInstance } from 'react-native';

/** Has the browser treat a disabled control as a phone does. */
export function useDisabledState(
  ref: Ref<ViewInstance> | undefined,
  { disabled, 'aria-disabled': isCalledDisabled }: Pick<PressableProps, 'disabled' | 'aria-disabled'>,
) {
  const view = useRef<ViewInstance>(null);
  const wasEnabled = useRef(false);
  useImperativeHandle(ref, () => view.current as ViewInstance, []);
  // Read at render, since a browser drops the focus from a button as soon as it is disabled.
  const hadFocus = document.activeElement === (view.current as unknown);

  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement;
    if (!disabled) {
      wasEnabled.current = true;
      // react-native-web gives this state only to what takes no presses.
      if (isCalledDisabled) element.setAttribute('aria-disabled', 'true');
      else element.removeAttribute('aria-disabled');
    } else if (wasEnabled.current) {
      // Presses are ignored without it too, and the focus can stay, or return from a dialog.
      element.removeAttribute('disabled');
      if (hadFocus) element.focus({ preventScroll: true });
    }
  }, [disabled, isCalledDisabled, hadFocus]);
  return view;
}
