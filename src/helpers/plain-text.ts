export const hasMarkup = (text: string) => text.includes('<');

/** `stripHtml` for code of the first page: the parser would add a tenth to its weight, so it loads on demand. */
export async function plainText(text: string, instead = '') {
  if (!hasMarkup(text)) return text;
  try {
    return (await import('./html')).stripHtml(text, instead);
  } catch {
    // When the parser fails to load, a roughly stripped text is better than none.
    return text.replace(/<[a-z/!][^<>]*>/gi, instead);
  }
}
