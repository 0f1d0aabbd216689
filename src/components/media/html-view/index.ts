export { HTMLImage, type HTMLImageProps } from './HTMLImage';
export { type HTMLLink, HTMLView, type HTMLViewProps, type HtmlPart, type HtmlRenderer } from './HTMLView';
export type { HtmlNode } from './parse';
