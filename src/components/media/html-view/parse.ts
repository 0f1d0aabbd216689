import { Parser } from 'htmlparser2';

/** Each line break in `data` is a visible one. */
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

// Elements that can run code, load something or take input, and those without visible text. They are dropped with
// their contents.
const REFUSED = words(
  'script style head title meta link noscript template object embed applet svg math canvas audio video',
  'input select textarea frame frameset',
);
const INLINE = words(
  'a abbr b bdi bdo big cite code del dfn em font i ins kbd label mark q s samp small span strike strong sub',
  'sup time tt u var wbr',
);
const BLOCK = words(
  'address article aside blockquote body button caption center dd details dialog div dl dt fieldset figcaption',
  'figure footer form h1 h2 h3 h4 h5 h6 header hgroup hr html iframe img legend li main menu nav ol p pre search',
  'section summary table tbody td tfoot th thead tr ul',
);
// Rendered as blocks, but they do not close the paragraph or link around them.
const WITHIN_PARAGRAPH = words('img iframe button');
// Without text they would only leave a gap.
const TEXT_BLOCK = words('p h1 h2 h3 h4 h5 h6');

// An opening tag also closes these, as long as no element of the second list stands in between. The parser does
// that only when nothing at all stands in between.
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
  iframe: ['src', 'title'],
  // Never executed: a custom button renderer reads it to learn what the button is for.
  button: ['onclick'],
};

/** Elements beyond these limits give only their text: a phone cannot lay out more. */
const MAX_DEPTH = 32;
const MAX_ELEMENTS = 3000;
/** The parser slows down with every unclosed element, so beyond this many it is restarted. */
const MAX_OPEN = 256;

const isHidden = ({ style = '', hidden }: Record<string, string>) =>
  hidden !== undefined || /(?:^|;)\s*display\s*:\s*none\b/i.test(style);

const allowed = (name: string, attribs: Record<string, string>) => {
  const names = Object.hasOwn(ATTRIBUTES, name) ? ATTRIBUTES[name]! : [];
  return Object.fromEntries(
    Object.entries(attribs).filter(([key]) => key === 'style' || names.includes(key)),
  );
};

/** An element that the parser holds open, and where its contents go. */
interface Open {
  name: string;
  children: HtmlNode[];
  depth: number;
}

function readTree(html: string): HtmlNode[] {
  const root: Open = { name: '', children: [], depth: 0 };
  let open = [root];
  let elements = 0;

  function addText(data: string) {
    const { children } = open.at(-1)!;
    const last = children.at(-1);
    if (last && !isElement(last)) last.data += data;
    else children.push({ data });
  }

  function closeUpTo(names: string[], borders: string[]) {
    const index = open.findLastIndex(({ name }) => names.includes(name) || borders.includes(name));
    if (index > 0 && names.includes(open[index]!.name)) open.fill({ ...open[index - 1]!, name: '' }, index);
  }

  function openElement(name: string, attribs: Record<string, string>): Open {
    const isBlock = BLOCK.has(name) && !WITHIN_PARAGRAPH.has(name);
    if (isBlock) closeUpTo(...CLOSES_PARAGRAPH);
    if (Object.hasOwn(CLOSES, name)) closeUpTo(...CLOSES[name]!);
    const parent = open.at(-1)!;
    // A dropped element collects its contents in a list that is not part of the tree.
    if (REFUSED.has(name) || isHidden(attribs)) return { name, children: [], depth: parent.depth };
    if (name === 'br' || parent.depth >= MAX_DEPTH || elements >= MAX_ELEMENTS) {
      if (name === 'br' || (isBlock && parent.children.length)) addText('\n');
      return { ...parent, name };
    }
    const element = { name, attribs: allowed(name, attribs), children: [] };
    parent.children.push(element);
    elements += 1;
    return { name, children: element.children, depth: parent.depth + 1 };
  }

  for (let rest = html; rest; ) {
    const part = rest;
    rest = '';
    open = [root];
    const parser: Parser = new Parser({
      ontext: (text) => addText(text.replace(/[ \t\r\n\f]+/g, ' ')),
      onopentag(name, attribs) {
        if (open.length <= MAX_OPEN) return void open.push(openElement(name, attribs));
        rest = part.slice(parser.startIndex);
        parser.pause();
      },
      onclosetag() {
        // A tag that is cut off at the end of the text closes without having opened.
        if (open.length > 1) open.pop();
      },
    });
    parser.end(part);
  }
  return root.children;
}

const holdsBlock = ({ name, children }: HtmlElement): boolean =>
  BLOCK.has(name) || children.some((child) => isElement(child) && holdsBlock(child));

/**
 * Splits the contents of an element into runs of inline nodes and block elements. An unknown element is inline
 * beside text and a block otherwise.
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

const isBlock = (node: HtmlNode) => isElement(node) && holdsBlock(node);

const textsOf = (nodes: HtmlNode[]): HtmlText[] =>
  nodes.flatMap((node) => (isElement(node) ? textsOf(node.children) : node));

/** Collapses white space as a browser does: one space between words, none at the ends of a line. */
function tidyLine(line: HtmlNode[]) {
  const texts = textsOf(line);
  let before = '\n';
  for (const text of texts) {
    text.data = text.data.replace(/ +/g, ' ').replace(/ ?\n ?/g, '\n');
    if (before.endsWith(' ') || before.endsWith('\n')) text.data = text.data.replace(/^ /, '');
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
  const kept: HtmlNode[] = [];
  let isNewLine = false;
  for (const part of partBlocks(nodes)) {
    if (Array.isArray(part)) {
      tidyLine(part);
      const line = part.filter((node) => !isEmptyNode(node));
      if (isNewLine && line.length) kept.push({ data: '\n' });
      if (line.length) isNewLine = false;
      kept.push(...line);
    } else {
      const block = { ...part, children: tidy(part.children) };
      // Without the block the lines around it would become one.
      if (isEmptyNode(block)) isNewLine = kept.length > 0 && !isBlock(kept.at(-1)!);
      else {
        kept.push(block);
        isNewLine = false;
      }
    }
  }
  return kept;
}

/** The text and elements of an HTML text that may be shown, without anything that could run. */
export const parseHtml = (html?: string | null) => tidy(readTree(String(html ?? '')));
