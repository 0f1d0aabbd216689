import type { Json } from '@/core/records';
import type { Query } from './client';
import { noReply } from './error';
import { withQuery } from './query-string';

/** Asks an address that is not the commerce server's, and so gets to know nothing about the customer. */
export async function fetchOutside(url: string, query: Query, signal?: AbortSignal): Promise<Json> {
  try {
    const response = await fetch(withQuery(url, query), { signal });
    if (response.ok) return await response.json().catch(() => null);
  } catch {}
  throw signal?.aborted ? undefined : noReply();
}
