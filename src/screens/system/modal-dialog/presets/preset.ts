import { type TranslationKey, t } from '@/core/locale';
import type { Navigator } from '@/core/navigator';
import type { DialogButton, DialogOptions, ParamsOf } from '@/core/routes';

export type DialogParams = Partial<ParamsOf<'ModalDialog'>>;

interface PresetContext {
  params: DialogParams;
  navigator: Navigator<'ModalDialog'>;
  /** Closes the dialog. Needed only for buttons that set `ignoreCloseModal`. */
  close: () => void;
}

/** Returns the fields of a dialog. Called on every render, so it can use hooks. */
export type Preset = (dialog: PresetContext) => DialogOptions;

const KEY_PREFIX = 'screens.modalDialog.modalParams';

/** The keys of the dialogs that have a translation with this name. */
type DialogWith<
  Name extends string,
  Key = TranslationKey,
> = Key extends `${typeof KEY_PREFIX}.${infer Dialog}.${Name}` ? Dialog : never;

export const getDialogTexts = (dialog: DialogWith<'html'>): DialogOptions => ({
  title: t(`${KEY_PREFIX}.${dialog}.title`),
  html: t(`${KEY_PREFIX}.${dialog}.html`),
});

export const createContinueButton = (
  dialog: DialogWith<'buttons.continue'>,
  onPress: DialogButton['onPress'],
): DialogButton => ({ text: t(`${KEY_PREFIX}.${dialog}.buttons.continue`), onPress });

export const createDismissButton = (
  dialog: DialogWith<'buttons.dismiss'>,
  onPress?: DialogButton['onPress'],
): DialogButton => ({ text: t(`${KEY_PREFIX}.${dialog}.buttons.dismiss`), onPress, outlined: true });

/** Creates a preset with one button, which calls `onContinue`. */
export const createAlertPreset =
  (dialog: DialogWith<'html'> & DialogWith<'buttons.continue'>): Preset =>
  ({ params }) => ({ ...getDialogTexts(dialog), buttons: [createContinueButton(dialog, params.onContinue)] });

/** Creates a preset with two buttons, which call `onContinue` and `onCancel`. */
export const createConfirmationPreset =
  (dialog: DialogWith<'html'> & DialogWith<'buttons.continue'> & DialogWith<'buttons.dismiss'>): Preset =>
  ({ params }) => ({
    ...getDialogTexts(dialog),
    buttons: [createContinueButton(dialog, params.onContinue), createDismissButton(dialog, params.onCancel)],
  });
