import { fetchStoreDateTimeInformation } from '@/api/endpoints/stores';
import type { RequestScope } from '@/api/scope';

/** The menus that a store serves today. The warehouse has none, so it needs no request. */
export async function fetchStoreMenuCodes(id: number | string, scope?: RequestScope): Promise<string[]> {
  if (id === 'warehouse') return [];
  const { dateTimeInformation } = await fetchStoreDateTimeInformation({ id }, scope);
  return dateTimeInformation?.menuCodes ?? [];
}
