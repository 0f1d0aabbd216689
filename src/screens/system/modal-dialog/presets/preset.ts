import { type TranslationKey, t } from '@/core/locale';
import type { Navigator } from '@/core/navigator';
import type { DialogButton, DialogFields, ParamsOf } from '@/core/routes';

export type DialogParams = Partial<ParamsOf<'ModalDialog'>>;

interface OpenDialog {
  params: DialogParams;
  navigator: Navigator<'ModalDialog'>;
  /** For buttons that leave the dialog open. */
  close: () => void;
}

/** A dialog preset. It is called at every render, so it may use hooks. */
export type Preset = (dialog: OpenDialog) => DialogFields;

const texts = 'screens.modalDialog.modalParams';

/** The dialogs that have a text of this name. */
type With<Name extends string, Key = TranslationKey> = Key extends `${typeof texts}.${infer Dialog}.${Name}`
  ? Dialog
  : never;

export const notice = (dialog: With<'html'>): DialogFields => ({
  title: t(`${texts}.${dialog}.title`),
  html: t(`${texts}.${dialog}.html`),
});

export const continueButton = (
  dialog: With<'buttons.continue'>,
  onPress: DialogButton['onPress'],
): DialogButton => ({ text: t(`${texts}.${dialog}.buttons.continue`), onPress });

export const dismissButton = (
  dialog: With<'buttons.dismiss'>,
  onPress?: DialogButton['onPress'],
): DialogButton => ({ text: t(`${texts}.${dialog}.buttons.dismiss`), onPress, outlined: true });

/** A notice with one answer. */
export const statement =
  (dialog: With<'html'> & With<'buttons.continue'>): Preset =>
  ({ params }) => ({ ...notice(dialog), buttons: [continueButton(dialog, params.onContinue)] });

/** A notice with two answers. */
export const question =
  (dialog: With<'html'> & With<'buttons.continue'> & With<'buttons.dismiss'>): Preset =>
  ({ params }) => ({
    ...notice(dialog),
    buttons: [continueButton(dialog, params.onContinue), dismissButton(dialog, params.onCancel)],
  });
