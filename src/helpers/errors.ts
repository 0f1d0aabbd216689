import { isEmpty, isRecord } from '@/core/json';
import { t } from '@/core/locale';
import type { Json } from '@/core/records';
import { showAlert } from '@/platform/alert';
import { hasMarkup, stripHtmlAsync } from './plain-text';

/** Formats a field's error message as a line of text. */
type FieldErrorFormatter = (field: string, value: Json) => string;

function showErrorAlert(message: string, onOk: () => void) {
  const showText = (text: string) =>
    showAlert({
      title: t('ui.alert.sorry'),
      message: text,
      buttons: [{ text: t('ui.alert.ok'), onPress: onOk }],
    });
  if (hasMarkup(message)) void stripHtmlAsync(message).then(showText);
  else showText(message);
}

function getMessageFromErrors(errors: Json, formatter?: FieldErrorFormatter | null): Json {
  if (Array.isArray(errors)) {
    const findErrorByType = (type: string) => errors.find((error) => error?.type === type);
    return (findErrorByType('validationFailed') ?? findErrorByType('general'))?.message;
  }
  const message = errors?.message;
  if (!isRecord(message)) return message;
  if (!formatter) return Object.values(message).join(',');
  return Object.entries(message)
    .map(([field, value]) => `${formatter(field, value)}\n`)
    .join('');
}

/** Returns the failure's message, or the default error message if the failure has none. */
export function handleErrorMsg(error: Json, formatter?: FieldErrorFormatter | null): string {
  const message =
    error?.generalError?.message ||
    error?.error ||
    (typeof error === 'string' ? error : getMessageFromErrors(error?.errors, formatter));
  return message && typeof message === 'string' ? message : t('ui.alert.defaultError');
}

/** Translates React Native's message for network errors. Returns any other text unchanged. */
export const filterMessage = (text: string) =>
  text === 'Network request failed' ? t('helpers.handleError.networkFailed') : text;

/** Shows an alert for a failure. Shows nothing for a cancelled request, whose failure is `undefined`. */
export function HandleError<Failure>(
  error: Failure,
  formatter?: FieldErrorFormatter | null,
  onOk: (error: Failure) => void = () => {},
) {
  if (error === undefined || error === null) return;
  showErrorAlert(filterMessage(handleErrorMsg(error, formatter)), () => onOk(error));
}

/** Shows an alert for a message or a failure. Does nothing if `message` is empty. */
export function alertErrorMessage(message?: unknown, onOk: () => void = () => {}) {
  if (isEmpty(message)) return;
  showErrorAlert(typeof message === 'string' ? message : filterMessage(handleErrorMsg(message)), onOk);
}
