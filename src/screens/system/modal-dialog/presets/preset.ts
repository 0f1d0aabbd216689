import { type TranslationKey, t } from '@/core/locale';
import type { Navigator } from '@/core/navigator';
import type { DialogButton, DialogOptions, ParamsOf } from '@/core/routes';

export type DialogParams = Partial<ParamsOf<'ModalDialog'>>;

interface PresetContext {
  params: DialogParams;
  navigator: Navigator<'ModalDialog'>;
  /**
   * Closes the dialog. Only buttons with `ignoreCloseModal` need this, because all others close it
   * automatically.
   */
  close: () => void;
}

/** Returns a dialog's options. Called on every render, so a preset can use hooks. */
export type Preset = (dialog: PresetContext) => DialogOptions;

const KEY_PREFIX = 'screens.modalDialog.modalParams';

/** The keys of the dialogs that have a translation called `Name`, such as "buttons.dismiss". */
type DialogKeyWith<
  Name extends string,
  Key = TranslationKey,
> = Key extends `${typeof KEY_PREFIX}.${infer Dialog}.${Name}` ? Dialog : never;

export const getDialogText = (dialog: DialogKeyWith<'html'>): DialogOptions => ({
  title: t(`${KEY_PREFIX}.${dialog}.title`),
  html: t(`${KEY_PREFIX}.${dialog}.html`),
});

export const createContinueButton = (
  dialog: DialogKeyWith<'buttons.continue'>,
  onPress: DialogButton['onPress'],
): DialogButton => ({ text: t(`${KEY_PREFIX}.${dialog}.buttons.continue`), onPress });

export const createDismissButton = (
  dialog: DialogKeyWith<'buttons.dismiss'>,
  onPress?: DialogButton['onPress'],
): DialogButton => ({ text: t(`${KEY_PREFIX}.${dialog}.buttons.dismiss`), onPress, outlined: true });

/** Creates a preset with a single button that calls `onContinue`. */
export const createAlertPreset =
  (dialog: DialogKeyWith<'html'> & DialogKeyWith<'buttons.continue'>): Preset =>
  ({ params }) => ({ ...getDialogText(dialog), buttons: [createContinueButton(dialog, params.onContinue)] });

/** Creates a preset with two buttons. The first calls `onContinue`, the second calls `onCancel`. */
export const createConfirmationPreset =
  (
    dialog: DialogKeyWith<'html'> & DialogKeyWith<'buttons.continue'> & DialogKeyWith<'buttons.dismiss'>,
  ): Preset =>
  ({ params }) => ({
    ...getDialogText(dialog),
    buttons: [createContinueButton(dialog, params.onContinue), createDismissButton(dialog, params.onCancel)],
  });
