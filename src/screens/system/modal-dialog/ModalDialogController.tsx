/*
 * Combines the options from props, route parameters and an optional preset into one dialog, and
 * controls how it closes. Every way of closing goes through `close`, which marks the dialog as
 * closed before navigating back, so later presses do nothing. A dialog that unmounts unanswered
 * still reports to its caller through `onRequestClose`.
 */
import { useEffect, useRef, useState } from 'react';
import { useIsFocused, useNavigator } from '@/core/navigator';
import type { DialogButton, DialogKey, DialogOptions } from '@/core/routes';
import { isRecent } from '@/helpers/utils';
import { useLatest } from '@/platform/use-latest';
import { ModalDialogView } from './ModalDialogView';
import { mergeDialogOptions } from './merge-dialog-options';
import { modalParams } from './presets';
import type { DialogParams, Preset } from './presets/preset';

const DOUBLE_TAP_DURATION = 500;

/**
 * Gives dialogs without a known key something to call, so that the preset hook is called on every
 * render.
 */
const emptyPreset: Preset = () => ({});
/**
 * Checks own properties only: a key such as `toString` gets the empty preset and not an inherited
 * function.
 */
const getPreset = (key = '') =>
  Object.hasOwn(modalParams, key) ? modalParams[key as DialogKey] : emptyPreset;

interface ModalDialogControllerProps extends DialogOptions {
  params: DialogParams;
}

export function ModalDialogController({ params, ...props }: ModalDialogControllerProps) {
  const navigator = useNavigator<'ModalDialog'>();
  const [isOpen, setOpen] = useState(true);
  // A mutable object and not React state: changes apply at once, so a second press before the next
  // render already sees them.
  const state = useRef({ isClosed: false, isAnswered: false, pressedAt: 0 }).current;

  const close = () => {
    state.isClosed = true;
    state.isAnswered = true;
    setOpen(false);
    navigator.back();
  };

  // Presets are called as hooks, so the key must not change during this component's life.
  // `ModalDialogScreen` ensures this by mounting a new controller for new parameters.
  const usePreset = getPreset(params.key);
  const presetOptions = usePreset({ params, navigator, close });
  const { onRequestClose, onModalShow, ...fields } = mergeDialogOptions(props, params, presetOptions);

  const onRequestCloseRef = useLatest(onRequestClose);
  useEffect(
    () => () => {
      // Callers wait for a callback, so call `onRequestClose` if the dialog unmounts before the customer has
      // responded.
      if (!state.isAnswered) onRequestCloseRef.current?.();
    },
    [state],
  );

  // Keep `useIsFocused()` on the left: after `isOpen &&` it would be skipped once the dialog
  // closes, which breaks React's rule on hook order.
  const visible = useIsFocused() && isOpen;

  /** Closes the dialog before calling `callback`, so that the callback navigates from the screen below. */
  function closeThen(callback?: () => void) {
    if (state.isClosed) return;
    close();
    callback?.();
  }

  function handleButtonPress({ ignoreCloseModal, onPress }: DialogButton) {
    if (!ignoreCloseModal) return closeThen(onPress);
    // `pressedAt` starts at 0, so the first press is never taken for a double tap. A press 200 ms
    // after an accepted one is ignored.
    if (state.isClosed || isRecent(state.pressedAt, DOUBLE_TAP_DURATION)) return;
    state.pressedAt = Date.now();
    // The dialog stays open but has been answered, so unmounting it later does not call
    // `onRequestClose`.
    state.isAnswered = true;
    onPress?.();
  }

  return (
    <ModalDialogView
      {...fields}
      visible={visible}
      onClose={() => closeThen(onRequestClose)}
      onPressButton={handleButtonPress}
      onShow={() => onModalShow?.()}
    />
  );
}
