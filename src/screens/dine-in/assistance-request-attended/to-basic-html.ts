import { type HtmlNode, isElement, parseHtml } from '@/components/media/html-view/parse-html';
import { escapeHtml } from '@/helpers/html';

const ALLOWED_TAGS = ['p', 'b', 'strong', 'i', 'em'];

function serializeNode(node: HtmlNode): string {
  if (!isElement(node)) return escapeHtml(node.data).replaceAll('\n', '<br>');
  const content = node.children.map(serializeNode).join('');
  return ALLOWED_TAGS.includes(node.name) ? `<${node.name}>${content}</${node.name}>` : content;
}

/** Keeps only paragraphs, line breaks, bold and italics. Replaces all other elements with their text. */
export const toBasicHtml = (html: string) => parseHtml(html).map(serializeNode).join('');
