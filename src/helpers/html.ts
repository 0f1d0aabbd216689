// A ">" inside a comment or a quoted attribute ends no tag.
const ATTRIBUTES = `(?:"[^"]*"|'[^']*'|[^'">])*`;
const COMMENTS = /<!--.*?-->/gs;
const TAGS = new RegExp(`${COMMENTS.source}|</?[a-z]${ATTRIBUTES}>|<[^>]*>`, 'gis');

/** The text without its tags; `instead` takes the place of each of them. */
export const stripHtml = (html?: string | null, instead = '') => (html ?? '').replace(TAGS, () => instead);

function find(pattern: string, html?: string | null) {
  return [...(html ?? '').replace(COMMENTS, '').matchAll(new RegExp(pattern, 'gs'))];
}

/** What stands inside each element of a name, markup included. */
const contentsOf = (tag: string, html?: string | null) =>
  find(`<${tag}(?![\\w-])${ATTRIBUTES}>(.*?)</${tag}\\s*>`, html).map(([, content = '']) => content);

/** The contents of an element, the first one unless an index is given; null when there is none. */
export const getTextFromHtml = (html: string | null | undefined, tag: string, index = 0) =>
  contentsOf(tag, html)[index] ?? null;

interface StoreInfo {
  /** The target of a telephone or e-mail link. */
  url?: string;
  /** May hold markup. */
  content: string;
}

/** The telephone links, the e-mail links or the elements of a tag name that a store's description holds. */
export function getStoreInfoFromDescription(kind: string, html?: string | null): StoreInfo[] {
  const scheme = kind === 'phone' ? 'tel:' : kind === 'email' ? 'mailto:' : null;
  if (!scheme) return contentsOf(kind, html).map((content) => ({ content }));
  const link = `<a\\s(?:[^>]*\\s)?href=["'|](${scheme}[^"'|>]*)[^>]*>(.*?)</a`;
  return find(link, html).map(([, url, content = '']) => ({ url, content }));
}

const ESCAPED: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

/** Makes a value safe to stand in markup, as text or in a quoted attribute. */
export const escapeHtml = (value: unknown) =>
  String(value ?? '').replace(/[&<>"']/g, (character) => ESCAPED[character]!);

// The names of the characters from 160 on, then those of the signs that editors put into texts.
const LATIN =
  'nbsp iexcl cent pound curren yen brvbar sect uml copy ordf laquo not shy reg macr deg plusmn sup2 sup3 ' +
  'acute micro para middot cedil sup1 ordm raquo frac14 frac12 frac34 iquest Agrave Aacute Acirc Atilde Auml ' +
  'Aring AElig Ccedil Egrave Eacute Ecirc Euml Igrave Iacute Icirc Iuml ETH Ntilde Ograve Oacute Ocirc Otilde ' +
  'Ouml times Oslash Ugrave Uacute Ucirc Uuml Yacute THORN szlig agrave aacute acirc atilde auml aring aelig ' +
  'ccedil egrave eacute ecirc euml igrave iacute icirc iuml eth ntilde ograve oacute ocirc otilde ouml divide ' +
  'oslash ugrave uacute ucirc uuml yacute thorn yuml';
const NAMED = new Map<string, string>([
  ...LATIN.split(' ').map((name, index) => [name, String.fromCharCode(160 + index)] as const),
  ...Object.entries({ amp: '&', lt: '<', gt: '>', quot: '"', apos: "'" }),
  ...Object.entries({ ndash: '–', mdash: '—', lsquo: '‘', rsquo: '’', ldquo: '“', rdquo: '”' }),
  ...Object.entries({ bull: '•', hellip: '…', euro: '€', trade: '™' }),
]);

/** Turns character references such as "&amp;" and "&#39;" into their characters. */
export function decodeHtml(text: string): string {
  return text.replace(
    /&(?:#(\d{1,7})|#x([\da-f]{1,6})|(\w+));/gi,
    (reference, decimal, hexadecimal, name) => {
      if (name) return NAMED.get(name) ?? reference;
      const code = decimal ? Number(decimal) : Number.parseInt(hexadecimal, 16);
      return code <= 0x10ffff ? String.fromCodePoint(code) : reference;
    },
  );
}
