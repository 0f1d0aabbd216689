import { type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import type { PressableProps, ViewInstance } from 'react-native';

/**
 * Lets a control keep the focus when it is disabled, and sets `aria-disabled` on controls that can still be
 * pressed.
 */
export function useDisabledState(
  ref: Ref<ViewInstance> | undefined,
  { disabled, 'aria-disabled': isAriaDisabled }: Pick<PressableProps, 'disabled' | 'aria-disabled'>,
) {
  const viewRef = useRef<ViewInstance>(null);
  const wasEnabledRef = useRef(false);
  useImperativeHandle(ref, () => viewRef.current as ViewInstance, []);
  // Read this during rendering, because the browser removes the focus from a button as soon as it is
  // disabled.
  const hadFocus = document.activeElement === (viewRef.current as unknown);

  useLayoutEffect(() => {
    const element = viewRef.current as unknown as HTMLElement;
    if (!disabled) {
      wasEnabledRef.current = true;
      // Set `aria-disabled` here, because react-native-web omits it from controls that can be pressed.
      if (isAriaDisabled) element.setAttribute('aria-disabled', 'true');
      else element.removeAttribute('aria-disabled');
    } else if (wasEnabledRef.current) {
      // Remove the `disabled` attribute, so that the button can keep the focus or get it back when a dialog
      // closes. react-native-web ignores presses even without the attribute.
      element.removeAttribute('disabled');
      if (hadFocus) element.focus({ preventScroll: true });
    }
  }, [disabled, isAriaDisabled, hadFocus]);
  return viewRef;
}
