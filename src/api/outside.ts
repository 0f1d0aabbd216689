import type { Json } from '@/core/records';
import type { Query } from './client';
import { noReply } from './error';
import { withQuery } from './query-string';

/** Asks an address that is not the commerce server's, and so gets to know nothing about the customer. */
export async function fetchOutside(url: string, query: Query, signal?: AbortSignal): Promise<Json> {
  let text: string | undefined;
  try {
    const response = await fetch(withQuery(url, query), { signal });
    if (response.ok) text = await response.text();
  } catch {}
  if (text === undefined) throw signal?.aborted ? undefined : noReply();
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}
