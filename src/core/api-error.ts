import type { Json } from './records';

/** A refusal, or a request that got no reply (`generalError.code` 0). A cancelled request has no record. */
export interface ApiError {
  generalError: { code: number; message: string };
  /** Empty, or the validation errors by record: `data.user.errors` maps field names to messages. */
  validationError: { data?: Record<string, Json> };
  batchActionErrors: BatchActionError[];
  /** What the server asks the client to do first; only present when there is something. */
  actions?: { code: string; [member: string]: Json }[];
  /** The failed request, for error reports. Record ids are left out of the path, since some of them are secrets. */
  request?: { method: string; path: string; status?: number };
  /** The number of the login that the request was sent with; a guest's request has none. */
  login?: number;
  /** One list of `SourceError` for each kind of record that the server names, such as `Cart`. */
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

/** The rejection value of a cancelled call. It is never shown. */
export const CANCELLED = undefined;
/** The rejection value of a call that lacks a required argument. It is logged, never shown. */
export const MISSING_ARGUMENT = undefined;
/** The rejection value when the customer has backed out or has already seen the error. */
export const ALREADY_HANDLED = false;

const codeOf = (failure: unknown) => (failure as ApiError | undefined)?.generalError?.code;

/** Whether the server says that the record does not exist, as opposed to failing to answer. */
export const isNotFound = (failure: unknown) => codeOf(failure) === 404;
/** Whether the server knows no sign-in: the customer is a guest, or it has ended theirs. */
export const isUnauthorized = (failure: unknown) => codeOf(failure) === 401;
/** Whether the server asks a guest to sign in first: at a members' table, or to check out. */
export const isSignInRequired = (failure: unknown) => [20009, 20706].includes(codeOf(failure) ?? 0);
