export interface LocaleTable {
  [name: string]: string | LocaleTable;
}

/** A connection that fails for a moment must not leave the page without words. */
async function persistently<Table>(load: () => Promise<Table>): Promise<Table> {
  for (let pause = 250; pause < 4000; pause *= 2) {
    try {
      return await load();
    } catch {
      await new Promise((resolve) => setTimeout(resolve, pause));
    }
  }
  return load();
}

/** In the browser each table is a bundle of its own, so that a visitor loads one language. */
export function requireLocaleFile(name: string): LocaleTable | Promise<LocaleTable> {
  switch (name) {
    case 'en-hk':
      return persistently(async () => (await import('./en-hk')).translationsEnHk);
    case 'zh-cn':
      return persistently(async () => (await import('./zh-cn')).translationsZhCn);
    case 'zh-hk':
      return persistently(async () => (await import('./zh-hk')).translationsZhHk);
    case 'zh-tw':
      return persistently(async () => (await import('./zh-tw')).translationsZhTw);
    default:
      return {};
  }
}
