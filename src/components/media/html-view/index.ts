export { HTMLImage, type HTMLImageProps } from './HTMLImage';
export {
  type HTMLLink,
  HTMLView,
  type HTMLViewProps,
  type HtmlRenderer,
  type HtmlRendererProps,
} from './HTMLView';
export type { HtmlNode } from './parse-html';
