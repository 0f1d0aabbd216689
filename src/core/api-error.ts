import type { Json } from './records';

/** A refusal, or a request that got no reply (`generalError.code` 0). A cancelled request has no record. */
export interface ApiError {
  generalError: { code: number; message: string };
  /** Empty, or the validation errors by record: `data.user.errors` maps field names to messages. */
  validationError: { data?: Record<string, Json> };
  batchActionErrors: BatchActionError[];
  /** What the server asks the client to do first; only present when there is something. */
  actions?: { code: string; [member: string]: Json }[];
  /** Where it went, for reports: names of records are left out, since some of them open what they name. */
  request?: { method: string; path: string; status?: number };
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

/** What a call fails with when nobody waits for it any more. It is never shown. */
export const CANCELLED = undefined;
/** What a call fails with when it lacks a required argument, which has been logged. It is never shown. */
export const MISSING_ARGUMENT = undefined;
/** What a call fails with when the customer has backed out or has been told why already. */
export const ALREADY_HANDLED = false;

/** Whether the server says that the record does not exist, as opposed to failing to answer. */
export const isNotFound = (failure: unknown) => (failure as ApiError | undefined)?.generalError?.code === 404;
