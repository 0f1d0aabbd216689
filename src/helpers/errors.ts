import { isEmpty, isRecord } from '@/core/json';
import { t } from '@/core/locale';
import type { Json } from '@/core/records';
import { showAlert } from '@/platform/alert';
import { hasMarkup, stripHtmlAsync } from './plain-text';

/** Writes the message of one field as a line of text. */
type Formatter = (field: string, value: Json) => string;

function showError(message: string, onOk: () => void) {
  const show = (text: string) =>
    showAlert({
      title: t('ui.alert.sorry'),
      message: text,
      buttons: [{ text: t('ui.alert.ok'), onPress: onOk }],
    });
  if (hasMarkup(message)) void stripHtmlAsync(message).then(show);
  else show(message);
}

function fromErrors(errors: Json, formatter?: Formatter | null): Json {
  if (Array.isArray(errors)) {
    const byType = (type: string) => errors.find((error) => error?.type === type);
    return (byType('validationFailed') ?? byType('general'))?.message;
  }
  const message = errors?.message;
  if (!isRecord(message)) return message;
  if (!formatter) return Object.values(message).join(',');
  return Object.entries(message)
    .map(([field, value]) => `${formatter(field, value)}\n`)
    .join('');
}

/** The failure's message, else the default error text. */
export function handleErrorMsg(error: Json, formatter?: Formatter | null): string {
  const message =
    error?.generalError?.message ||
    error?.error ||
    (typeof error === 'string' ? error : fromErrors(error?.errors, formatter));
  return message && typeof message === 'string' ? message : t('ui.alert.defaultError');
}

/** Translates React Native's own message for a lost connection. */
export const filterMessage = (text: string) =>
  text === 'Network request failed' ? t('helpers.handleError.networkFailed') : text;

/** Tells the customer about any failure. A cancelled request fails without a value and stays silent. */
export function HandleError<Failure>(
  error: Failure,
  formatter?: Formatter | null,
  onOk: (error: Failure) => void = () => {},
) {
  if (error === undefined || error === null) return;
  showError(filterMessage(handleErrorMsg(error, formatter)), () => onOk(error));
}

/** Shows a message or a failure in an alert; nothing for an empty value. */
export function alertErrorMessage(message?: unknown, onOk: () => void = () => {}) {
  if (isEmpty(message)) return;
  showError(typeof message === 'string' ? message : filterMessage(handleErrorMsg(message)), onOk);
}
