import type { Json } from './records';

/**
 * The value that a failed request rejects with: an error response, a network error or a local error.
 * `generalError.code` is 0 for network errors and local errors. Cancelled requests reject with `CANCELLED`
 * instead.
 */
export interface ApiError {
  generalError: { code: number; message: string };
  /**
   * Validation errors by record type. For example, `data.user.errors` maps a user's field names to messages.
   * Without validation errors, `data` is undefined.
   */
  validationError: { data?: Record<string, Json> };
  batchActionErrors: BatchActionError[];
  /** Steps that the customer must complete before trying again, such as a registration. */
  actions?: { code: string; [field: string]: Json }[];
  /** The failed request, for error reports. `path` omits record IDs, since some of them are secrets. */
  request?: { method: string; path: string; status?: number };
  /**
   * The number of the session in which the request was sent. If that session has expired, the app signs the
   * customer out only if it is still the current session. Undefined for guests.
   */
  sessionNumber?: number;
  /** Errors of individual records, as a `SourceError[]` for each record type, such as `Cart`. */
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

/** The rejection value of a cancelled request. Never show an error for it. */
export const CANCELLED = undefined;
/** The rejection value of a call without a required argument. Never show an error for it. */
export const MISSING_ARGUMENT = undefined;
/** The rejection value if the customer has cancelled the action or has already seen its error. */
export const ALREADY_HANDLED = false;

const getErrorCode = (failure: unknown) => (failure as ApiError | undefined)?.generalError?.code;

/** Returns whether the server responded that the record does not exist. */
export const isNotFound = (failure: unknown) => getErrorCode(failure) === 404;
/**
 * Returns whether the server rejected the request because the customer is a guest or their session has
 * expired.
 */
export const isUnauthorized = (failure: unknown) => getErrorCode(failure) === 401;
/**
 * Returns whether the server rejected the request because guests must sign in to check out or to order at
 * this table.
 */
export const isSignInRequired = (failure: unknown) => [20009, 20706].includes(getErrorCode(failure) ?? 0);
