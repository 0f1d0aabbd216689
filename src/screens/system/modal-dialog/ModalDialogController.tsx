import { useEffect, useRef, useState } from 'react';
import { useIsFocused, useNavigator } from '@/core/navigator';
import type { DialogButton, DialogFields, DialogKey } from '@/core/routes';
import { isRecent } from '@/helpers/utils';
import { ModalDialogView } from './ModalDialogView';
import { modalParams } from './presets';
import type { DialogParams, Preset } from './presets/preset';
import { resolveFields } from './resolve-fields';

const DOUBLE_TAP = 500;

const none: Preset = () => ({});
const presetOf = (key = '') => (Object.hasOwn(modalParams, key) ? modalParams[key as DialogKey] : none);

interface ModalDialogControllerProps extends DialogFields {
  params: DialogParams;
}

export function ModalDialogController({ params, ...given }: ModalDialogControllerProps) {
  const navigator = useNavigator<'ModalDialog'>();
  const [isOpen, setOpen] = useState(true);
  const state = useRef({ isClosed: false, isAnswered: false, pressedAt: 0 }).current;

  const close = () => {
    state.isClosed = true;
    state.isAnswered = true;
    setOpen(false);
    navigator.back();
  };

  const usePreset = presetOf(params.key);
  const preset = usePreset({ params, navigator, close });
  const { onRequestClose, onModalShow, ...fields } = resolveFields(given, params, preset);

  const latestRequest = useRef(onRequestClose);
  latestRequest.current = onRequestClose;
  useEffect(
    () => () => {
      // The dialog was removed without an answer, and its opener is still waiting for one.
      if (!state.isAnswered) latestRequest.current?.();
    },
    [state],
  );

  const visible = useIsFocused() && isOpen;

  /** The dialog leaves its route first, so that what follows starts from the screen beneath. */
  function closeBefore(next?: () => void) {
    if (state.isClosed) return;
    close();
    next?.();
  }

  function pressButton({ ignoreCloseModal, onPress }: DialogButton) {
    if (!ignoreCloseModal) return closeBefore(onPress);
    if (state.isClosed || isRecent(state.pressedAt, DOUBLE_TAP)) return;
    state.pressedAt = Date.now();
    state.isAnswered = true;
    onPress?.();
  }

  return (
    <ModalDialogView
      {...fields}
      visible={visible}
      onClose={() => closeBefore(onRequestClose)}
      onPressButton={pressButton}
      onShow={() => onModalShow?.()}
    />
  );
}
