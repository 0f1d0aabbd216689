import { Parser, Tokenizer } from 'htmlparser2';

/** A text, tag or comment with its source text. */
interface Piece {
  kind: 'text' | 'open' | 'close' | 'comment';
  source: string;
  name?: string;
  href?: string;
}

const ignore = () => {};

/** Tokenises HTML as a browser does. It builds no tree, so deep nesting cannot slow it down. */
function piecesOf(given?: string | null): Piece[] {
  const html = String(given ?? '');
  const pieces: Piece[] = [];
  let at = 0;
  let tag: Pick<Piece, 'name' | 'href'> = {};
  let isHref = false;
  const addMarkup = (kind: Piece['kind'], lastIndex: number, fields = {}) => {
    const end = html.indexOf('>', lastIndex) + 1 || html.length;
    pieces.push({ kind, source: html.slice(at, end), ...fields });
    at = end;
  };
  const addTag = (lastIndex: number) => addMarkup('open', lastIndex, tag);
  const addComment = (_: number, lastIndex: number) => addMarkup('comment', lastIndex);
  const nameAt = (start: number, end: number) => html.slice(start, end).toLowerCase();
  const tokenizer = new Tokenizer(
    { decodeEntities: false },
    {
      ontext(start, end) {
        if (start >= 0) pieces.push({ kind: 'text', source: html.slice(start, end) });
        at = end;
      },
      onopentagname(start, end) {
        tag = { name: nameAt(start, end) };
      },
      onattribname(start, end) {
        isHref = nameAt(start, end) === 'href';
      },
      onattribdata(start, end) {
        if (isHref) tag.href ??= html.slice(start, end);
      },
      onopentagend: addTag,
      onselfclosingtag: addTag,
      onclosetag: (start, end) => addMarkup('close', end, { name: nameAt(start, end) }),
      oncomment: addComment,
      oncdata: addComment,
      ondeclaration: addComment,
      onprocessinginstruction: addComment,
      onattribend: ignore,
      onattribentity: ignore,
      ontextentity: ignore,
      onend: ignore,
    },
  );
  tokenizer.write(html);
  tokenizer.end();
  return pieces;
}

/** The text without its tags; `instead` takes the place of each of them. */
export const stripHtml = (html?: string | null, instead = '') =>
  piecesOf(html)
    .map(({ kind, source }) => (kind === 'text' ? source : instead))
    .join('');

/** Every element with this tag name and its inner HTML. */
function elementsOf(tag: string, html?: string | null) {
  const elements: { href?: string; content: string }[] = [];
  let open: (typeof elements)[number] | undefined;
  for (const { kind, source, name, href } of piecesOf(html)) {
    if (!open) {
      if (kind === 'open' && name === tag) open = { href, content: '' };
    } else if (kind === 'close' && name === tag) {
      elements.push(open);
      open = undefined;
    } else if (kind !== 'comment') open.content += source;
  }
  return elements;
}

/** The contents of an element, the first one unless an index is given; null when there is none. */
export const getTextFromHtml = (html: string | null | undefined, tag: string, index = 0) =>
  elementsOf(tag, html)[index]?.content ?? null;

interface StoreInfo {
  /** The target of a telephone or e-mail link. */
  url?: string;
  /** May hold markup. */
  content: string;
}

/** The telephone links, the e-mail links or the elements of a tag name that a store's description holds. */
export function getStoreInfoFromDescription(kind: string, html?: string | null): StoreInfo[] {
  const scheme = kind === 'phone' ? 'tel:' : kind === 'email' ? 'mailto:' : null;
  if (!scheme) return elementsOf(kind, html).map(({ content }) => ({ content }));
  return elementsOf('a', html)
    .filter(({ href }) => href?.startsWith(scheme))
    .map(({ href, content }) => ({ url: href, content }));
}

const ESCAPED: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

/** Escapes a value for use in HTML text or a quoted attribute. */
export const escapeHtml = (value: unknown) =>
  String(value ?? '').replace(/[&<>"']/g, (character) => ESCAPED[character]!);

/** Turns character references such as "&amp;" and "&#39;" into their characters. */
export function decodeHtml(text: string): string {
  const parts: string[] = [];
  new Parser({ ontext: (part) => parts.push(part) }).end(text.replaceAll('<', '&lt;'));
  return parts.join('');
}
