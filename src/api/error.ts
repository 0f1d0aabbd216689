import type { ApiError, BatchActionError, SourceError } from '@/core/api-error';
import { type TranslationKey, t } from '@/core/locale';
import type { Json } from '@/core/records';

/** Returns the app's message for an error code. If there is none, returns `fallback` or a generic message. */
export function getErrorMessageByCode(code?: number | string | null, fallback?: string | null): string {
  const defaultMessage =
    fallback || (code == null ? t('tarvexError.default') : t('tarvexError.unspecific', { code }));
  return t(`tarvexError.${code}`, { defaultValue: defaultMessage });
}

interface ErrorMessageOptions {
  /** The message for error codes that the app has no message for. Defaults to the server's message. */
  customDefaultMessage?: string;
  /**
   * Whether to prefer the server's general message to the app's own message. By default, only for error code
   * 401.
   */
  useResponseMessage?: boolean;
}

/** Converts the body of an error response to an `ApiError`. Returns `undefined` for an empty body. */
export function convertResponseToErrorObject(
  body: Json,
  options: ErrorMessageOptions = {},
): ApiError | undefined {
  if (!body || !Object.keys(body).length) return undefined;
  const { customDefaultMessage, useResponseMessage = body.code === 401 } = options;
  const errorEntries: Json[] = Array.isArray(body.errors) ? body.errors : [];
  const generalMessage = errorEntries.find((entry) => entry?.type === 'general')?.message || '';
  const fallbackMessage = customDefaultMessage ?? generalMessage;
  const code = body.code || 0;
  const validationEntry = errorEntries.find((entry) => entry?.type === 'validation_failed');
  const errorsBySource: Record<string, SourceError[]> = {};
  for (const entry of errorEntries) {
    const sourceType = entry?.source?.type;
    if (!entry?.errorCode || !sourceType) continue;
    errorsBySource[sourceType] ??= [];
    errorsBySource[sourceType].push({
      code: entry.errorCode,
      id: entry.source.id ?? '',
      message: getErrorMessageByCode(entry.errorCode, entry.message || fallbackMessage),
    });
  }
  return {
    ...errorsBySource,
    generalError: {
      code,
      message: (useResponseMessage && generalMessage) || getErrorMessageByCode(code, fallbackMessage),
    },
    validationError: validationEntry ? { data: validationEntry.data ?? {} } : {},
    batchActionErrors: (body.batchActionErrors || []).map(
      (entry: Json, index: number): BatchActionError => ({
        actionParams: entry?.source?.actionParams ?? {},
        actionType: entry?.source?.actionType ?? '',
        code: entry?.errorCode ?? 0,
        index,
        message: getErrorMessageByCode(entry?.errorCode, entry?.message || fallbackMessage),
      }),
    ),
    ...(body.actions?.length ? { actions: body.actions } : {}),
  };
}

const createApiError = (message: string): ApiError => ({
  generalError: { code: 0, message },
  validationError: {},
  batchActionErrors: [],
});

/** Creates the failure of a request that received no valid response. */
export const createNetworkError = () => createApiError(t('helpers.handleError.networkFailed'));

/** Creates a failure for an error that the app detects without sending a request. */
export const createLocalError = (messageKey: TranslationKey = 'tarvexError.default') =>
  createApiError(t(messageKey));

const isTransientStatus = (status = 0) => status === 408 || status === 429 || (status >= 500 && status < 600);

/**
 * Returns whether the server has definitely rejected the request. After any other failure, a write may still
 * have succeeded, so callers must not discard the cart or sign the customer out.
 */
export function isRejectedByServer(failure: unknown): failure is ApiError {
  const { generalError, batchActionErrors, validationError, request } = (failure || {}) as Partial<ApiError>;
  const hasErrorDetails = Boolean(generalError?.code || batchActionErrors?.length || validationError?.data);
  return hasErrorDetails && !isTransientStatus(generalError?.code) && !isTransientStatus(request?.status);
}
