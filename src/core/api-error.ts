import type { Json } from './records';

/**
 * An error response from the server, or an error without a response (`generalError.code` is 0). Cancelled
 * requests reject with `CANCELLED` instead.
 */
export interface ApiError {
  generalError: { code: number; message: string };
  /**
   * Validation errors by record type: `data.user.errors` maps field names to messages. Empty if there are
   * none.
   */
  validationError: { data?: Record<string, Json> };
  batchActionErrors: BatchActionError[];
  /** Steps that the server requires first, such as a registration. Undefined if there are none. */
  actions?: { code: string; [field: string]: Json }[];
  /** The failed request, for error reports. `path` omits record IDs, since some of them are secrets. */
  request?: { method: string; path: string; status?: number };
  /** The number of the session that sent the request. Undefined for guests. */
  login?: number;
  /** A list of `SourceError` for each record type with errors, such as `Cart`. */
  [sourceType: string]: Json;
}

export interface BatchActionError {
  actionType: string;
  actionParams: Record<string, Json>;
  code: number;
  index: number;
  message: string;
}

export interface SourceError {
  id: number | string;
  code: number;
  message: string;
}

/** What a cancelled request rejects with. Never show it to the customer. */
export const CANCELLED = undefined;
/** What a call without a required argument rejects with. It is logged, but never shown to the customer. */
export const MISSING_ARGUMENT = undefined;
/** What an action rejects with if the customer has backed out or has already seen the error. */
export const ALREADY_HANDLED = false;

const getErrorCode = (failure: unknown) => (failure as ApiError | undefined)?.generalError?.code;

/** Whether the server responded that the record does not exist. */
export const isNotFound = (failure: unknown) => getErrorCode(failure) === 404;
/** Whether the server rejected the request because the customer is a guest or their session has expired. */
export const isUnauthorized = (failure: unknown) => getErrorCode(failure) === 401;
/** Whether the server requires guests to sign in first, to order at a members' table or to check out. */
export const isSignInRequired = (failure: unknown) => [20009, 20706].includes(getErrorCode(failure) ?? 0);
