export interface LocaleTable {
  [name: string]: string | LocaleTable;
}

/** Retries after connection errors, because the page would have no text without its translations. */
async function loadWithRetries<Table>(load: () => Promise<Table>): Promise<Table> {
  for (let delay = 250; delay < 4000; delay *= 2) {
    try {
      return await load();
    } catch {
      await new Promise((resolve) => setTimeout(resolve, delay));
    }
  }
  return load();
}

/** Imports each table as a separate bundle, so that browsers download only one language. */
export function requireLocaleFile(name: string): LocaleTable | Promise<LocaleTable> {
  switch (name) {
    case 'en-hk':
      return loadWithRetries(async () => (await import('./en-hk')).translationsEnHk);
    case 'zh-cn':
      return loadWithRetries(async () => (await import('./zh-cn')).translationsZhCn);
    case 'zh-hk':
      return loadWithRetries(async () => (await import('./zh-hk')).translationsZhHk);
    case 'zh-tw':
      return loadWithRetries(async () => (await import('./zh-tw')).translationsZhTw);
    default:
      return {};
  }
}
