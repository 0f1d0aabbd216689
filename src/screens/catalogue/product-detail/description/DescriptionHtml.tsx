import { HTMLView } from '@/components/media/html-view';
import type { Html } from '@/core/records';
import { productDetailStyles } from '../styles';

interface DescriptionHtmlProps {
  details?: Html | null;
  onOpenUrl: (url: string) => void;
}

/** Renders the product description with native components instead of a web view. */
export function DescriptionHtml({ details, onOpenUrl }: DescriptionHtmlProps) {
  const { p, h1, h2, h3 } = productDetailStyles();
  return (
    <HTMLView
      html={details}
      tagsStylesOverride={{ p, h1, h2, h3 }}
      onLinkPress={({ url }) => onOpenUrl(url)}
    />
  );
}
