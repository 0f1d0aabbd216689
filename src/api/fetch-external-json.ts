import type { Json } from '@/core/records';
import type { Query } from './client';
import { createNetworkError } from './error';
import { fetchText } from './fetch-text';
import { appendQuery } from './query-string';

/** Fetches JSON from a server other than the shop's, without the headers that identify the customer. */
export async function fetchExternalJson(url: string, query: Query, signal?: AbortSignal): Promise<Json> {
  const { ok, text } = await fetchText(appendQuery(url, query), { signal });
  if (!ok) throw createNetworkError();
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}
