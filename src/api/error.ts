import type { ApiError, BatchActionError, SourceError } from '@/core/api-error';
import { type TranslationKey, t } from '@/core/locale';
import type { Json } from '@/core/records';

/** The application's own wording for a listed code, else the fallback. */
export function getErrorMessageByCode(code?: number | string | null, fallback?: string | null): string {
  const text = fallback || (code == null ? t('tarvexError.default') : t('tarvexError.unspecific', { code }));
  return t(`tarvexError.${code}`, { defaultValue: text });
}

interface Options {
  /** Takes the place of the server's general message. */
  customDefaultMessage?: string;
  useResponseMessage?: boolean;
}

/** Builds the error of a refused request from the reply's body; nothing for an empty body. */
export function convertResponseToErrorObject(body: Json, options: Options = {}): ApiError | undefined {
  if (!body || !Object.keys(body).length) return undefined;
  const { customDefaultMessage, useResponseMessage = body.code === 401 } = options;
  const entries: Json[] = Array.isArray(body.errors) ? body.errors : [];
  const general = entries.find((entry) => entry?.type === 'general')?.message || '';
  const fallback = customDefaultMessage ?? general;
  const code = body.code || 0;
  const invalid = entries.find((entry) => entry?.type === 'validation_failed');
  const bySource: Record<string, SourceError[]> = {};
  for (const entry of entries) {
    const type = entry?.source?.type;
    if (!entry?.errorCode || !type) continue;
    bySource[type] ??= [];
    bySource[type].push({
      code: entry.errorCode,
      id: entry.source.id ?? '',
      message: getErrorMessageByCode(entry.errorCode, entry.message || fallback),
    });
  }
  return {
    ...bySource,
    generalError: {
      code,
      message: (useResponseMessage && general) || getErrorMessageByCode(code, fallback),
    },
    validationError: invalid ? { data: invalid.data ?? {} } : {},
    batchActionErrors: (body.batchActionErrors || []).map(
      (entry: Json, index: number): BatchActionError => ({
        actionParams: entry?.source?.actionParams ?? {},
        actionType: entry?.source?.actionType ?? '',
        code: entry?.errorCode ?? 0,
        index,
        message: getErrorMessageByCode(entry?.errorCode, entry?.message || fallback),
      }),
    ),
    ...(body.actions?.length ? { actions: body.actions } : {}),
  };
}

const failure = (message: string): ApiError => ({
  generalError: { code: 0, message },
  validationError: {},
  batchActionErrors: [],
});

/** The failure of a request that got no reply. */
export const createNetworkError = () => failure(t('helpers.handleError.networkFailed'));

/** The failure of a request that must not even be sent. */
export const createLocalError = (reason: TranslationKey = 'tarvexError.default') => failure(t(reason));

const isTransient = (status = 0) => status === 408 || status === 429 || (status >= 500 && status < 600);

/**
 * Whether the server has definitely refused a request. After any other failure a write may still have
 * succeeded, so no cart or login may be dropped because of it.
 */
export function isRejectedByServer(failure: unknown): failure is ApiError {
  const { generalError, batchActionErrors, validationError, request } = (failure || {}) as Partial<ApiError>;
  const hasReason = Boolean(generalError?.code || batchActionErrors?.length || validationError?.data);
  return hasReason && !isTransient(generalError?.code) && !isTransient(request?.status);
}
