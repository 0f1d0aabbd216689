import { Parser, Tokenizer } from 'htmlparser2';

/** A text, tag or comment, with its HTML source. */
interface Token {
  kind: 'text' | 'open' | 'close' | 'comment';
  source: string;
  name?: string;
  href?: string;
}

const noop = () => {};

/**
 * Splits HTML into tokens like a browser does. It builds no tree, so deeply nested HTML cannot slow it down.
 */
function tokenizeHtml(input?: string | null): Token[] {
  const html = String(input ?? '');
  const tokens: Token[] = [];
  let position = 0;
  let tag: Pick<Token, 'name' | 'href'> = {};
  let isHref = false;
  const addMarkup = (kind: Token['kind'], lastIndex: number, fields = {}) => {
    const end = html.indexOf('>', lastIndex) + 1 || html.length;
    tokens.push({ kind, source: html.slice(position, end), ...fields });
    position = end;
  };
  const addTag = (lastIndex: number) => addMarkup('open', lastIndex, tag);
  const addComment = (_: number, lastIndex: number) => addMarkup('comment', lastIndex);
  const getNameAt = (start: number, end: number) => html.slice(start, end).toLowerCase();
  const tokenizer = new Tokenizer(
    { decodeEntities: false },
    {
      ontext(start, end) {
        if (start >= 0) tokens.push({ kind: 'text', source: html.slice(start, end) });
        position = end;
      },
      onopentagname(start, end) {
        tag = { name: getNameAt(start, end) };
      },
      onattribname(start, end) {
        isHref = getNameAt(start, end) === 'href';
      },
      onattribdata(start, end) {
        if (isHref) tag.href ??= html.slice(start, end);
      },
      onopentagend: addTag,
      onselfclosingtag: addTag,
      onclosetag: (start, end) => addMarkup('close', end, { name: getNameAt(start, end) }),
      oncomment: addComment,
      oncdata: addComment,
      ondeclaration: addComment,
      onprocessinginstruction: addComment,
      onattribend: noop,
      onattribentity: noop,
      ontextentity: noop,
      onend: noop,
    },
  );
  tokenizer.write(html);
  tokenizer.end();
  return tokens;
}

/** Removes all tags and comments, or replaces each of them with `replacement`. */
export const stripHtml = (html?: string | null, replacement = '') =>
  tokenizeHtml(html)
    .map(({ kind, source }) => (kind === 'text' ? source : replacement))
    .join('');

/** Returns the inner HTML of every element with this tag name, and its `href` if it has one. */
function findElements(tag: string, html?: string | null) {
  const elements: { href?: string; content: string }[] = [];
  let openElement: (typeof elements)[number] | undefined;
  for (const { kind, source, name, href } of tokenizeHtml(html)) {
    if (!openElement) {
      if (kind === 'open' && name === tag) openElement = { href, content: '' };
    } else if (kind === 'close' && name === tag) {
      elements.push(openElement);
      openElement = undefined;
    } else if (kind !== 'comment') openElement.content += source;
  }
  return elements;
}

/**
 * Returns the inner HTML of the first element with this tag name, or of the one at `index`. Returns null if
 * there is none.
 */
export const getTextFromHtml = (html: string | null | undefined, tag: string, index = 0) =>
  findElements(tag, html)[index]?.content ?? null;

interface StoreInfo {
  /** The URL of a phone or e-mail link. */
  url?: string;
  /** May contain HTML. */
  content: string;
}

/**
 * Finds the phone links ("phone"), the e-mail links ("email") or the elements with any other tag name in a
 * store description.
 */
export function getStoreInfoFromDescription(kind: string, html?: string | null): StoreInfo[] {
  const scheme = kind === 'phone' ? 'tel:' : kind === 'email' ? 'mailto:' : null;
  if (!scheme) return findElements(kind, html).map(({ content }) => ({ content }));
  return findElements('a', html)
    .filter(({ href }) => href?.startsWith(scheme))
    .map(({ href, content }) => ({ url: href, content }));
}

const ESCAPED_CHARACTERS: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

/** Escapes a value for use in HTML text or a quoted attribute. */
export const escapeHtml = (value: unknown) =>
  String(value ?? '').replace(/[&<>"']/g, (character) => ESCAPED_CHARACTERS[character]!);

/** Decodes character references such as "&amp;" and "&#39;". */
export function decodeHtml(text: string): string {
  const parts: string[] = [];
  new Parser({ ontext: (part) => parts.push(part) }).end(text.replaceAll('<', '&lt;'));
  return parts.join('');
}
