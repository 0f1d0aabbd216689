/** Texts by name, in groups; server overrides may add groups of their own. */
export interface LocaleTable {
  [name: string]: string | LocaleTable;
}

/** The built-in table of a file name, or an empty one. Only tables that are asked for are evaluated. */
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
