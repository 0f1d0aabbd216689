import { decodeHtml, getTextFromHtml, stripHtml } from '@/helpers/html';

// A rank's short description follows a convention. The `h1` is the subtitle, and the `h2` is the label.
// Ordered lists contain the included benefits, and unordered lists contain the locked benefits.

type Html = string | null | undefined;

export const getHeading = (html: Html, tag: 'h1' | 'h2') =>
  decodeHtml(stripHtml(getTextFromHtml(html, tag))).trim();

export const removeHeadings = (html: Html) => (html ?? '').replace(/<h[12]>.*<\/h[12]>/g, '');

export const getIncludedBenefits = (html: Html) => /<ol>[\s\S]*<\/ol>/.exec(html ?? '')?.[0] ?? '';

/** Returns the short description without its lists and subheadings. */
export const getIntroduction = (html: Html) =>
  (html ?? '').replace(/<(ul|ol|h[2-6r])>[\s\S]*<\/(ul|ol|h[2-6r])>/, '');
