/** Translations by name, in nested groups. The server may add more groups. */
export interface LocaleTable {
  [name: string]: string | LocaleTable;
}

/**
 * Returns the built-in translations from a locale file, or an empty table if the file does not exist. Loads
 * only the requested table.
 */
export function requireLocaleFile(name: string): LocaleTable | Promise<LocaleTable> {
  switch (name) {
    case 'en-hk':
      return require('./en-hk').translationsEnHk;
    case 'zh-cn':
      return require('./zh-cn').translationsZhCn;
    case 'zh-hk':
      return require('./zh-hk').translationsZhHk;
    case 'zh-tw':
      return require('./zh-tw').translationsZhTw;
    default:
      return {};
  }
}
