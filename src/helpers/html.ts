import { Parser, Tokenizer } from 'htmlparser2';

/** A piece of text, a tag or a comment, with its HTML source. */
interface Token {
  kind: 'text' | 'open' | 'close' | 'comment';
  source: string;
  name?: string;
  href?: string;
}

const noop = () => {};

/**
 * Splits HTML into tokens in the same way as browsers. Doesn't build a tree, so it stays fast even if the
 * HTML is deeply nested.
 */
function tokenizeHtml(input?: string | null): Token[] {
  const html = String(input ?? '');
  const tokens: Token[] = [];
  let tokenStart = 0;
  let tag: Pick<Token, 'name' | 'href'> = {};
  let isHrefAttribute = false;
  const addMarkup = (kind: Token['kind'], lastIndex: number, fields = {}) => {
    const end = html.indexOf('>', lastIndex) + 1 || html.length;
    tokens.push({ kind, source: html.slice(tokenStart, end), ...fields });
    tokenStart = end;
  };
  const addOpeningTag = (lastIndex: number) => addMarkup('open', lastIndex, tag);
  const addComment = (_: number, lastIndex: number) => addMarkup('comment', lastIndex);
  const getNameAt = (start: number, end: number) => html.slice(start, end).toLowerCase();
  const tokenizer = new Tokenizer(
    { decodeEntities: false },
    {
      ontext(start, end) {
        if (start >= 0) tokens.push({ kind: 'text', source: html.slice(start, end) });
        tokenStart = end;
      },
      onopentagname(start, end) {
        tag = { name: getNameAt(start, end) };
      },
      onattribname(start, end) {
        isHrefAttribute = getNameAt(start, end) === 'href';
      },
      onattribdata(start, end) {
        if (isHrefAttribute) tag.href ??= html.slice(start, end);
      },
      onopentagend: addOpeningTag,
      onselfclosingtag: addOpeningTag,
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

/** Returns the inner HTML and the `href` of all elements with this tag name. */
function findElements(tagName: string, html?: string | null) {
  const elements: { href?: string; content: string }[] = [];
  let openElement: (typeof elements)[number] | undefined;
  for (const { kind, source, name, href } of tokenizeHtml(html)) {
    if (!openElement) {
      if (kind === 'open' && name === tagName) openElement = { href, content: '' };
    } else if (kind === 'close' && name === tagName) {
      elements.push(openElement);
      openElement = undefined;
    } else if (kind !== 'comment') openElement.content += source;
  }
  return elements;
}

/**
 * Returns the inner HTML of an element, or null if there is no such element. If several elements have this
 * tag name, `index` selects one of them.
 */
export const getTextFromHtml = (html: string | null | undefined, tagName: string, index = 0) =>
  findElements(tagName, html)[index]?.content ?? null;

interface StoreInfo {
  /** The URL, if the element is a phone or e-mail link. */
  url?: string;
  /** The inner HTML of the element. */
  content: string;
}

/**
 * Finds information in a store description. `kind` is "phone" for phone links, "email" for e-mail links, or a
 * tag name for any other elements.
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
