import type { Json } from '@/core/records';
import type { Query } from './client';
import { noReply } from './error';
import { fetchText } from './fetch-text';
import { withQuery } from './query-string';

/** Asks an address that is not the commerce server's, and so gets to know nothing about the customer. */
export async function fetchOutside(url: string, query: Query, signal?: AbortSignal): Promise<Json> {
  const { ok, text } = await fetchText(withQuery(url, query), { signal });
  if (!ok) throw noReply();
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}
