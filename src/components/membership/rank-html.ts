import { decodeHtml, getTextFromHtml, stripHtml } from '@/helpers/html';

// The short description of a rank follows a convention: h1 is its subtitle and h2 its label. Ordered lists
// contain the included benefits, unordered lists the locked ones.

type Html = string | null | undefined;

export const getHeading = (html: Html, tag: 'h1' | 'h2') =>
  decodeHtml(stripHtml(getTextFromHtml(html, tag))).trim();

export const removeHeadings = (html: Html) => (html ?? '').replace(/<h[12]>.*<\/h[12]>/g, '');

export const getIncludedBenefits = (html: Html) => /<ol>[\s\S]*<\/ol>/.exec(html ?? '')?.[0] ?? '';

/** Returns the short description without its lists and subheadings. */
export const getIntroduction = (html: Html) =>
  (html ?? '').replace(/<(ul|ol|h[2-6r])>[\s\S]*<\/(ul|ol|h[2-6r])>/, '');
