import { decodeHtml, getTextFromHtml, stripHtml } from '@/helpers/html';

// A rank's short description follows a convention: h1 is its subtitle, h2 its label, an ordered list holds the
// included benefits and an unordered one the locked ones.

type Html = string | null | undefined;

export const headingOf = (html: Html, tag: 'h1' | 'h2') =>
  decodeHtml(stripHtml(getTextFromHtml(html, tag))).trim();

export const withoutHeadings = (html: Html) => (html ?? '').replace(/<h[12]>.*<\/h[12]>/g, '');

export const includedBenefitsOf = (html: Html) => /<ol>[\s\S]*<\/ol>/.exec(html ?? '')?.[0] ?? '';

/** The short description without its lists and subheadings. */
export const introductionOf = (html: Html) =>
  (html ?? '').replace(/<(ul|ol|h[2-6r])>[\s\S]*<\/(ul|ol|h[2-6r])>/, '');
