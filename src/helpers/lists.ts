import type { Json } from '@/core/records';

export type Section<Row, Extra = unknown> = { title: string; index: number; data: Row[] } & Extra;

interface SectionOptions<Item, Extra> {
  items: readonly Item[];
  /** Returns an item's section title. Items with the same title form one section. */
  sectionTitle?: (item: Item) => string;
  /** Additional section properties, or a function that creates them from the section's first item. */
  sectionProps?: Extra | ((item: Item) => Extra);
}

function splitIntoRows<Item>(items: readonly Item[], columnCount: number): Item[][] {
  return Array.from({ length: Math.ceil(items.length / columnCount) }, (_, rowIndex) =>
    items.slice(rowIndex * columnCount, (rowIndex + 1) * columnCount).filter(Boolean),
  );
}

/** Groups items into sections. If there are several columns, also splits each section into rows. */
export function convertItemsToSectionList<Item, Extra = unknown>(
  options: SectionOptions<Item, Extra> & { numColumns?: 1 },
): Section<Item, Extra>[];
export function convertItemsToSectionList<Item, Extra = unknown>(
  options: SectionOptions<Item, Extra> & { numColumns: number },
): Section<Item | Item[], Extra>[];
export function convertItemsToSectionList({
  items,
  sectionTitle = () => 'Section',
  sectionProps,
  numColumns = 1,
}: SectionOptions<Json, Json> & { numColumns?: number }): Section<Json>[] {
  const sections = new Map<string, Json[]>();
  for (const item of items) {
    const title = sectionTitle(item);
    const section = sections.get(title);
    if (section) section.push(item);
    else sections.set(title, [item]);
  }
  return [...sections].map(([title, data], index) => ({
    title,
    index,
    ...(typeof sectionProps === 'function' ? sectionProps(data[0]) : sectionProps),
    data: typeof numColumns === 'number' && numColumns > 1 ? splitIntoRows(data, numColumns) : data,
  }));
}

/**
 * Returns the React key of a list item. Builds the key from the item's index and the fields that `key` names.
 */
export function keyExtractor(
  item: Json,
  index = 0,
  key: string | readonly string[] = 'id',
  prefix = 'keyExtractor',
): string {
  const value = typeof key === 'string' ? item?.[key] : key.map((field) => `_${item?.[field]}`).join('');
  return [prefix, value === undefined || value === null || value === '' ? index : value, index].join('-');
}

interface Page {
  next?: (() => Promise<Page>) | null;
  [field: string]: Json;
}

/**
 * Loads all pages of a list and combines their items in one response. `fn` loads the first page, and `key` is
 * the response field that contains the items.
 */
export async function getAllData({ fn, key }: { fn: () => Promise<Page>; key: string }): Promise<Json> {
  const items: Json[] = [];
  let page: Page;
  let next: Page['next'] = fn;
  do {
    page = await next();
    items.push(...(page[key] ?? []));
    next = page.next;
  } while (typeof next === 'function');
  const { cacheChecksum, query } = page;
  return {
    [key]: items,
    count: items.length,
    ...(cacheChecksum !== undefined && { cacheChecksum }),
    ...(query !== undefined && { query }),
  };
}
