import type { Json } from '@/core/records';
import type { Query } from './client';
import { noReply } from './error';
import { fetchText } from './fetch-text';
import { withQuery } from './query-string';

/** A request to a server other than the shop's; it carries nothing about the customer. */
export async function fetchOutside(url: string, query: Query, signal?: AbortSignal): Promise<Json> {
  const { ok, text } = await fetchText(withQuery(url, query), { signal });
  if (!ok) throw noReply();
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}
