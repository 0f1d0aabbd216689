import { type HtmlNode, isElement, parseHtml } from '@/components/media/html-view/parse';
import { escapeHtml } from '@/helpers/html';

const KEPT = ['p', 'b', 'strong', 'i', 'em'];

function write(node: HtmlNode): string {
  if (!isElement(node)) return escapeHtml(node.data).replaceAll('\n', '<br>');
  const inside = node.children.map(write).join('');
  return KEPT.includes(node.name) ? `<${node.name}>${inside}</${node.name}>` : inside;
}

/** Keeps paragraphs, line breaks, bold and italics, and reduces all other markup to its text. */
export const plainFormatting = (html: string) => parseHtml(html).map(write).join('');
