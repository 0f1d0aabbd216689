export const hasMarkup = (text: string) => text.includes('<');

/** `stripHtml` for code of the first page: the parser would add a tenth to its weight, so it loads on demand. */
export async function plainText(text: string, instead?: string) {
  return hasMarkup(text) ? (await import('./html')).stripHtml(text, instead) : text;
}
