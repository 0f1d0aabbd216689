import { CANCELLED } from '@/core/api-error';
import { createNetworkError } from './error';
import { withTimeout } from './with-timeout';

const READ_TIMEOUT = 30_000;
const WRITE_TIMEOUT = 60_000;

export interface TextResponse {
  ok: boolean;
  status: number;
  text: string;
  /** When the server made the reply; absent if a cache may have kept it since, or a browser hides the header. */
  date?: string | null;
}

/** Sends a request once and reads its whole body. Fails as cancelled, or as not answered when time runs out. */
export async function fetchText(url: string, { signal, ...init }: RequestInit = {}): Promise<TextResponse> {
  if (signal?.aborted) throw CANCELLED;
  const connection = new AbortController();
  const abort = () => connection.abort();
  signal?.addEventListener('abort', abort);
  const exchange = async () => {
    const response = await fetch(url, { ...init, signal: connection.signal });
    const { ok, status, headers } = response;
    const isKept = /max-age=[1-9]/.test(headers.get('cache-control') ?? '');
    return { ok, status, text: await response.text(), date: isKept ? null : headers.get('date') };
  };
  try {
    return await withTimeout((init.method ?? 'GET') === 'GET' ? READ_TIMEOUT : WRITE_TIMEOUT, exchange());
  } catch {
    // A request that has timed out would keep one of the few connections to its host.
    abort();
    throw signal?.aborted ? CANCELLED : createNetworkError();
  } finally {
    signal?.removeEventListener('abort', abort);
  }
}
