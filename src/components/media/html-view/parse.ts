import { decodeHtml } from '@/helpers/html';

/** A line break in the text is one that shows. */
export interface HtmlText {
  data: string;
}

export interface HtmlElement {
  name: string;
  attribs: Record<string, string>;
  children: HtmlNode[];
}

export type HtmlNode = HtmlText | HtmlElement;

export const isElement = (node: HtmlNode | undefined): node is HtmlElement =>
  node !== undefined && 'name' in node;

const words = (...lines: string[]) => new Set(lines.join(' ').split(' '));

// What can run, load or take input, and what is no text: gone with all that stands inside.
const REFUSED = words(
  'script style head title meta link noscript template object embed applet svg math canvas audio video',
  'input select textarea frame frameset',
);
const EMPTY = words('area base br col embed hr img input link meta param source track wbr');
const INLINE = words(
  'a abbr b bdi bdo big cite code del dfn em font i ins kbd label mark q s samp small span strike strong sub',
  'sup time tt u var wbr',
);
const BLOCK = words(
  'address article aside blockquote body button center dd div dl dt fieldset figcaption figure footer form h1 h2',
  'h3 h4 h5 h6 header hr html iframe img li main nav ol p pre section table tbody td tfoot th thead tr ul',
);
// These stand by themselves as well, yet within the paragraph and the link around them.
const WITHIN_PARAGRAPH = words('img iframe button');
// Without text they would only leave a gap.
const TEXT_BLOCK = words('p h1 h2 h3 h4 h5 h6');

// An opening tag also closes these, as long as no element of the second list stands in between.
const CLOSES: Record<string, [string[], string[]]> = {
  li: [['li'], ['ul', 'ol']],
  tr: [['tr'], ['table']],
  td: [
    ['td', 'th'],
    ['tr', 'table'],
  ],
  th: [
    ['td', 'th'],
    ['tr', 'table'],
  ],
  dt: [['dt', 'dd'], ['dl']],
  dd: [['dt', 'dd'], ['dl']],
};
const CLOSES_PARAGRAPH: [string[], string[]] = [['p'], ['li', 'td', 'th', 'div', 'button']];

const ATTRIBUTES: Record<string, string[]> = {
  a: ['href', 'target'],
  img: ['src', 'alt', 'width', 'height'],
  iframe: ['src'],
  ol: ['start'],
  // Never run: whoever draws buttons reads from it what the button is for.
  button: ['onclick'],
};

// Between these tags a "<" begins no other.
const RAW = /<!--.*?(?:-->|$)|<(script|style|title|textarea)(?![\w-]).*?(?:<\/\1\s*>|$)/gis;
const TOKEN = /<[!?][^>]*>|<(\/?)([a-z][^\s/>]*)((?:"[^"]*"|'[^']*'|[^'">])*)>/gis;
const ATTRIBUTE = /([^\s=/"']+)(?:\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+)))?/g;

function readAttributes(name: string, text: string) {
  const attribs: Record<string, string> = {};
  for (const [, key = '', double, single, bare] of text.matchAll(ATTRIBUTE)) {
    const known = key.toLowerCase();
    if (known !== 'style' && !ATTRIBUTES[name]?.includes(known)) continue;
    attribs[known] ??= decodeHtml(double ?? single ?? bare ?? '');
  }
  return attribs;
}

function readTree(text: string): HtmlNode[] {
  const html = text.replace(RAW, '');
  const root: HtmlElement = { name: '', attribs: {}, children: [] };
  const open = [root];
  const closeUpTo = (names: string[], borders: string[] = []) => {
    const index = open.findLastIndex(({ name }) => names.includes(name) || borders.includes(name));
    if (index > 0 && names.includes(open[index]!.name)) open.length = index;
  };
  const add = (node: HtmlNode) => open.at(-1)!.children.push(node);
  const addText = (text: string) => {
    if (text) add({ data: decodeHtml(text.replace(/[ \t\r\n\f]+/g, ' ')) });
  };

  let end = 0;
  for (const { 0: token, 1: slash, 2: tag, 3: attributes = '', index } of html.matchAll(TOKEN)) {
    addText(html.slice(end, index));
    end = index + token.length;
    const name = tag?.toLowerCase();
    if (!name) continue;
    if (slash) closeUpTo([name]);
    else if (name === 'br') add({ data: '\n' });
    else {
      const isKnown = INLINE.has(name) || BLOCK.has(name);
      if (BLOCK.has(name) && !WITHIN_PARAGRAPH.has(name)) closeUpTo(...CLOSES_PARAGRAPH);
      if (CLOSES[name]) closeUpTo(...CLOSES[name]);
      const element = { name, attribs: readAttributes(name, attributes), children: [] };
      // What is refused still takes its contents, away from the tree.
      if (!REFUSED.has(name)) add(element);
      if (!EMPTY.has(name) && (isKnown || !attributes.endsWith('/'))) open.push(element);
    }
  }
  addText(html.slice(end));
  return root.children;
}

const holdsBlock = ({ name, children }: HtmlElement): boolean =>
  BLOCK.has(name) || children.some((child) => isElement(child) && holdsBlock(child));

/**
 * Parts the contents of an element into lines of text and the elements that stand by themselves. An element of
 * an unknown name belongs to the text beside it; without any it stands by itself.
 */
export function partBlocks(nodes: HtmlNode[]): (HtmlElement | HtmlNode[])[] {
  const isBesideText = nodes.some((node) =>
    isElement(node) ? INLINE.has(node.name) : /[^ \n]/.test(node.data),
  );
  const parts: (HtmlElement | HtmlNode[])[] = [];
  for (const node of nodes) {
    const last = parts.at(-1);
    if (isElement(node) && (holdsBlock(node) || !(isBesideText || INLINE.has(node.name)))) parts.push(node);
    else if (Array.isArray(last)) last.push(node);
    else parts.push([node]);
  }
  return parts;
}

const textsOf = (nodes: HtmlNode[]): HtmlText[] =>
  nodes.flatMap((node) => (isElement(node) ? textsOf(node.children) : node));

/** Leaves a blank only where a browser shows one: one between two words, none at the edges of a line. */
function tidyLine(line: HtmlNode[]) {
  const texts = textsOf(line);
  let before = '\n';
  for (const text of texts) {
    if (/[ \n]$/.test(before)) text.data = text.data.replace(/^ /, '');
    before = text.data || before;
  }
  let after = '\n';
  for (const text of texts.reverse()) {
    if (after.startsWith('\n')) text.data = text.data.replace(/ $/, '');
    after = text.data || after;
  }
  // A break at the very end begins no new line.
  const last = texts.find(({ data }) => data);
  if (last) last.data = last.data.replace(/\n$/, '');
}

function isEmptyNode(node: HtmlNode): boolean {
  if (!isElement(node)) return !node.data;
  const { name, attribs, children } = node;
  if (children.length === 0) return TEXT_BLOCK.has(name);
  const [first, ...others] = children;
  const isBlank = others.length === 0 && !isElement(first) && first?.data === '\u00a0';
  return isBlank && name.length === 1 && Object.keys(attribs).length === 0;
}

function tidy(nodes: HtmlNode[]): HtmlNode[] {
  return partBlocks(nodes)
    .flatMap((part) => {
      if (!Array.isArray(part)) return { ...part, children: tidy(part.children) };
      tidyLine(part);
      return part;
    })
    .filter((node) => !isEmptyNode(node));
}

/** The text and elements of an HTML text that may be shown, without anything that could run. */
export const parseHtml = (html?: string | null) => tidy(readTree(String(html ?? '')));
