import { decodeHtml, getTextFromHtml, stripHtml } from '@/helpers/html';

// A rank's short description is structured HTML. The `h1` is the subtitle, and the `h2` is the label.
// Ordered lists contain the included benefits, and unordered lists contain the locked benefits.

type OptionalHtml = string | null | undefined;

export const getHeading = (html: OptionalHtml, tag: 'h1' | 'h2') =>
  decodeHtml(stripHtml(getTextFromHtml(html, tag))).trim();

export const removeHeadings = (html: OptionalHtml) => (html ?? '').replace(/<h[12]>.*<\/h[12]>/g, '');

export const getIncludedBenefits = (html: OptionalHtml) => /<ol>[\s\S]*<\/ol>/.exec(html ?? '')?.[0] ?? '';

/** Returns the short description without its lists and subheadings. */
export const getIntroduction = (html: OptionalHtml) =>
  (html ?? '').replace(/<(ul|ol|h[2-6r])>[\s\S]*<\/(ul|ol|h[2-6r])>/, '');
