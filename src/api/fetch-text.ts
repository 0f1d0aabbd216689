import { CANCELLED } from '@/core/api-error';
import { createNetworkError } from './error';
import { withTimeout } from './with-timeout';

const READ_TIMEOUT = 30_000;
const WRITE_TIMEOUT = 60_000;

export interface TextResponse {
  ok: boolean;
  status: number;
  text: string;
  /**
   * The response's `Date` header. Missing if the browser hides it, or if the response may come from an HTTP
   * cache.
   */
  date?: string | null;
}

/**
 * Sends a request without retries and reads the whole response. Rejects with `CANCELLED` if `signal` is
 * aborted, and with a network error if the request fails or times out.
 */
export async function fetchText(url: string, { signal, ...init }: RequestInit = {}): Promise<TextResponse> {
  if (signal?.aborted) throw CANCELLED;
  const controller = new AbortController();
  const abort = () => controller.abort();
  signal?.addEventListener('abort', abort);
  const sendRequest = async () => {
    const response = await fetch(url, { ...init, signal: controller.signal });
    const { ok, status, headers } = response;
    const isCacheable = /max-age=[1-9]/.test(headers.get('cache-control') ?? '');
    return { ok, status, text: await response.text(), date: isCacheable ? null : headers.get('date') };
  };
  try {
    return await withTimeout((init.method ?? 'GET') === 'GET' ? READ_TIMEOUT : WRITE_TIMEOUT, sendRequest());
  } catch {
    // Abort the request after a timeout. Otherwise, it would block one of the few connections to the server.
    abort();
    throw signal?.aborted ? CANCELLED : createNetworkError();
  } finally {
    signal?.removeEventListener('abort', abort);
  }
}
