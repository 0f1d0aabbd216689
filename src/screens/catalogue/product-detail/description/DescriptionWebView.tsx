/*
 * Wraps the product details HTML in a page with its own style sheet and hands it to the component
 * that sizes the web view. Missing details become an empty string, and links in the text go back
 * to the caller.
 */
import { MeasuredPage } from '@/components/content/measured-page/MeasuredPage';
import { t } from '@/core/locale';
import type { Html } from '@/core/records';
import { color } from '@/theme';

/**
 * Being a function, this reads the theme colours at each render, not at import. The heading line
 * height grows with larger nested text: 18px gives max(22px, 21.6px) = 22px, but a 30px span gives
 * 36px.
 */
const getPageCss = () => `
html, body { margin: 0; padding: 0; color: ${color('card.content') ?? '#222222'}; }
body { padding-bottom: 20px; font-size: 14px; }
p, li, td { font-size: 14px; margin-bottom: 18px; }
ul, ol { padding-left: 24px; }
h1, h2, h3 {
  color: ${color('card.title') ?? '#222222'};
  font-size: 18px;
  line-height: 22px;
  margin-bottom: 10px;
}
h3 { font-size: 16px; }
h1, h2, h3, h1 *, h2 *, h3 * { line-height: max(22px, 1.2em); }
body > :first-child { margin-top: 0; }
body > :last-child { margin-bottom: 0; }`;

interface DescriptionWebViewProps {
  details?: Html | null;
  onOpenUrl: (url: string) => void;
}

/** Renders the product description in a web view that grows to fit its content. */
export function DescriptionWebView({ details, onOpenUrl }: DescriptionWebViewProps) {
  return (
    <MeasuredPage
      html={details?.trim() ?? ''}
      title={t('screens.productDetail.descriptions.productDetails')}
      css={getPageCss()}
      optionsPath="screens.productDetail.descriptions.webview"
      onOpenUrl={onOpenUrl}
    />
  );
}
