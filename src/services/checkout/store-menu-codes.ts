import { fetchStoreDateTimeInformation } from '@/api/endpoints/stores';
import type { RequestScope } from '@/api/scope';

/** Fetches the codes of the menus that a store serves today. The warehouse has no menus. */
export async function fetchStoreMenuCodes(id: number | string, scope?: RequestScope): Promise<string[]> {
  if (id === 'warehouse') return [];
  const { dateTimeInformation } = await fetchStoreDateTimeInformation({ id }, scope);
  return dateTimeInformation?.menuCodes ?? [];
}
