import { Parser } from 'htmlparser2';

/** A text node. The line breaks in `data` are visible on screen. */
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

const createTagSet = (...lines: string[]) => new Set(lines.join(' ').split(' '));

// Remove these elements with their contents, because they can run code, load files or take input, or have no
// visible text.
const REMOVED_TAGS = createTagSet(
  'script style head title meta link noscript template object embed applet svg math canvas audio video',
  'input select textarea frame frameset',
);
const INLINE_TAGS = createTagSet(
  'a abbr b bdi bdo big cite code del dfn em font i ins kbd label mark q s samp small span strike strong sub',
  'sup time tt u var wbr',
);
const BLOCK_TAGS = createTagSet(
  'address article aside blockquote body button caption center dd details dialog div dl dt fieldset figcaption',
  'figure footer form h1 h2 h3 h4 h5 h6 header hgroup hr html iframe img legend li main menu nav ol p pre search',
  'section summary table tbody td tfoot th thead tr ul',
);
// These elements are rendered as blocks, but they don't close the paragraph or link around them.
const BLOCK_TAGS_IN_PARAGRAPHS = createTagSet('img iframe button');
// Remove these elements if they are empty, because they would only leave a gap.
const TEXT_BLOCK_TAGS = createTagSet('p h1 h2 h3 h4 h5 h6');

// The open elements that each opening tag closes, followed by the tags at which the search for an open
// element stops. For example, `<li>` closes the previous `<li>`, but an `<li>` in a nested `<ul>` does not
// close the `<li>` around that `<ul>`. These rules are necessary because htmlparser2 only closes direct
// parents.
const CLOSING_RULES_BY_TAG: Record<string, [string[], string[]]> = {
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
const BLOCK_CLOSING_RULE: [string[], string[]] = [['p'], ['li', 'td', 'th', 'div', 'button']];

const ALLOWED_ATTRIBUTES: Record<string, string[]> = {
  a: ['href', 'target'],
  img: ['src', 'alt', 'width', 'height'],
  iframe: ['src', 'title'],
  // `onclick` is never executed. Custom button renderers read it to find out what the button does.
  button: ['onclick'],
};

/** Beyond these limits, only the elements' text is kept, because phones can't lay out more elements. */
const MAX_DEPTH = 32;
const MAX_ELEMENTS = 3000;
/**
 * The maximum number of open elements. Many open elements slow the parser down, so the parser is restarted at
 * this limit.
 */
const MAX_OPEN_ELEMENTS = 256;

const isHidden = ({ style = '', hidden }: Record<string, string>) =>
  hidden !== undefined || /(?:^|;)\s*display\s*:\s*none\b/i.test(style);

const pickAllowedAttributes = (name: string, attribs: Record<string, string>) => {
  const allowedNames = Object.hasOwn(ALLOWED_ATTRIBUTES, name) ? ALLOWED_ATTRIBUTES[name]! : [];
  return Object.fromEntries(
    Object.entries(attribs).filter(([key]) => key === 'style' || allowedNames.includes(key)),
  );
};

/** An element that the parser has not closed yet, and the array that collects its contents. */
interface OpenElement {
  name: string;
  children: HtmlNode[];
  depth: number;
}

function parseTree(html: string): HtmlNode[] {
  const root: OpenElement = { name: '', children: [], depth: 0 };
  let openElements = [root];
  let elementCount = 0;

  function addText(data: string) {
    const { children } = openElements.at(-1)!;
    const lastNode = children.at(-1);
    if (lastNode && !isElement(lastNode)) lastNode.data += data;
    else children.push({ data });
  }

  function closeNearestElement(names: string[], boundaries: string[]) {
    const index = openElements.findLastIndex(({ name }) => names.includes(name) || boundaries.includes(name));
    if (index > 0 && names.includes(openElements[index]!.name))
      openElements.fill({ ...openElements[index - 1]!, name: '' }, index);
  }

  function addElement(name: string, attribs: Record<string, string>): OpenElement {
    const isBlock = BLOCK_TAGS.has(name) && !BLOCK_TAGS_IN_PARAGRAPHS.has(name);
    if (isBlock) closeNearestElement(...BLOCK_CLOSING_RULE);
    if (Object.hasOwn(CLOSING_RULES_BY_TAG, name)) closeNearestElement(...CLOSING_RULES_BY_TAG[name]!);
    const parent = openElements.at(-1)!;
    // Collect the contents of a removed element in an array that is not part of the tree.
    if (REMOVED_TAGS.has(name) || isHidden(attribs)) return { name, children: [], depth: parent.depth };
    if (name === 'br' || parent.depth >= MAX_DEPTH || elementCount >= MAX_ELEMENTS) {
      if (name === 'br' || (isBlock && parent.children.length)) addText('\n');
      return { ...parent, name };
    }
    const element = { name, attribs: pickAllowedAttributes(name, attribs), children: [] };
    parent.children.push(element);
    elementCount += 1;
    return { name, children: element.children, depth: parent.depth + 1 };
  }

  for (let remainingHtml = html; remainingHtml; ) {
    const currentHtml = remainingHtml;
    remainingHtml = '';
    openElements = [root];
    const parser: Parser = new Parser({
      ontext: (text) => addText(text.replace(/[ \t\r\n\f]+/g, ' ')),
      onopentag(name, attribs) {
        if (openElements.length <= MAX_OPEN_ELEMENTS)
          return void openElements.push(addElement(name, attribs));
        remainingHtml = currentHtml.slice(parser.startIndex);
        parser.pause();
      },
      onclosetag() {
        // Never remove the root. If the HTML ends in the middle of a tag, the parser closes that tag without
        // having opened it.
        if (openElements.length > 1) openElements.pop();
      },
    });
    parser.end(currentHtml);
  }
  return root.children;
}

const isOrContainsBlock = ({ name, children }: HtmlElement): boolean =>
  BLOCK_TAGS.has(name) || children.some((child) => isElement(child) && isOrContainsBlock(child));

/**
 * Splits nodes into lines of inline nodes and separate block elements. An unknown element counts as inline if
 * there is text next to it, and as a block otherwise.
 */
export function splitIntoBlocks(nodes: HtmlNode[]): (HtmlElement | HtmlNode[])[] {
  const hasInlineContent = nodes.some((node) =>
    isElement(node) ? INLINE_TAGS.has(node.name) : /[^ \n]/.test(node.data),
  );
  const parts: (HtmlElement | HtmlNode[])[] = [];
  for (const node of nodes) {
    const lastPart = parts.at(-1);
    if (isElement(node) && (isOrContainsBlock(node) || !(hasInlineContent || INLINE_TAGS.has(node.name))))
      parts.push(node);
    else if (Array.isArray(lastPart)) lastPart.push(node);
    else parts.push([node]);
  }
  return parts;
}

const isBlockNode = (node: HtmlNode) => isElement(node) && isOrContainsBlock(node);

const getTextNodes = (nodes: HtmlNode[]): HtmlText[] =>
  nodes.flatMap((node) => (isElement(node) ? getTextNodes(node.children) : node));

/** Collapses white space like a browser: one space between words, and none at the ends of a line. */
function collapseWhitespace(line: HtmlNode[]) {
  const textNodes = getTextNodes(line);
  let previousText = '\n';
  for (const textNode of textNodes) {
    textNode.data = textNode.data.replace(/ +/g, ' ').replace(/ ?\n ?/g, '\n');
    if (previousText.endsWith(' ') || previousText.endsWith('\n'))
      textNode.data = textNode.data.replace(/^ /, '');
    previousText = textNode.data || previousText;
  }
  let nextText = '\n';
  for (const textNode of textNodes.reverse()) {
    if (nextText.startsWith('\n')) textNode.data = textNode.data.replace(/ $/, '');
    nextText = textNode.data || nextText;
  }
  // Browsers ignore a line break at the very end, so remove it. `textNodes` is in reverse order now.
  const lastText = textNodes.find(({ data }) => data);
  if (lastText) lastText.data = lastText.data.replace(/\n$/, '');
}

function isEmptyNode(node: HtmlNode): boolean {
  if (!isElement(node)) return !node.data;
  const { name, attribs, children } = node;
  if (children.length === 0) return TEXT_BLOCK_TAGS.has(name);
  const [firstChild, ...otherChildren] = children;
  const hasOnlyNonBreakingSpace =
    otherChildren.length === 0 && !isElement(firstChild) && firstChild?.data === '\u00a0';
  return hasOnlyNonBreakingSpace && name.length === 1 && Object.keys(attribs).length === 0;
}

function cleanUpNodes(nodes: HtmlNode[]): HtmlNode[] {
  const cleanedNodes: HtmlNode[] = [];
  let needsLineBreak = false;
  for (const part of splitIntoBlocks(nodes)) {
    if (Array.isArray(part)) {
      collapseWhitespace(part);
      const line = part.filter((node) => !isEmptyNode(node));
      if (needsLineBreak && line.length) cleanedNodes.push({ data: '\n' });
      if (line.length) needsLineBreak = false;
      cleanedNodes.push(...line);
    } else {
      const block = { ...part, children: cleanUpNodes(part.children) };
      // An empty block still separates the lines before and after it, so replace it with a line break.
      if (isEmptyNode(block)) needsLineBreak = cleanedNodes.length > 0 && !isBlockNode(cleanedNodes.at(-1)!);
      else {
        cleanedNodes.push(block);
        needsLineBreak = false;
      }
    }
  }
  return cleanedNodes;
}

/** Parses HTML into the elements and text that are safe to show. Removes everything that could run code. */
export const parseHtml = (html?: string | null) => cleanUpNodes(parseTree(String(html ?? '')));
