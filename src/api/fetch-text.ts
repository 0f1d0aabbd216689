import { CANCELLED } from '@/core/api-error';
import { noReply } from './error';
import { inTime } from './in-time';

const READ_TIMEOUT = 30_000;
const WRITE_TIMEOUT = 60_000;

export interface TextReply {
  ok: boolean;
  status: number;
  text: string;
}

/** Sends a request once and reads its whole body. Fails as cancelled, or as not answered when time runs out. */
export async function fetchText(url: string, { signal, ...init }: RequestInit = {}): Promise<TextReply> {
  if (signal?.aborted) throw CANCELLED;
  const connection = new AbortController();
  const abort = () => connection.abort();
  signal?.addEventListener('abort', abort);
  const exchange = async () => {
    const response = await fetch(url, { ...init, signal: connection.signal });
    return { ok: response.ok, status: response.status, text: await response.text() };
  };
  try {
    return await inTime((init.method ?? 'GET') === 'GET' ? READ_TIMEOUT : WRITE_TIMEOUT, exchange());
  } catch {
    // A request that has timed out would keep one of the few connections to its host.
    abort();
    throw signal?.aborted ? CANCELLED : noReply();
  } finally {
    signal?.removeEventListener('abort', abort);
  }
}
