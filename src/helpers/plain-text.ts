export const hasMarkup = (text: string) => text.includes('<');

const PARSER_TIMEOUT = 3000;

/** Resolves with nothing when the download fails or stalls. */
function loadParser() {
  return new Promise<typeof import('./html') | undefined>((resolve) => {
    const timer = setTimeout(() => resolve(undefined), PARSER_TIMEOUT);
    import('./html').then(resolve, () => resolve(undefined)).finally(() => clearTimeout(timer));
  });
}

/**
 * The text without its tags, for code of the first page: the parser would add a tenth to its weight, so it loads on
 * demand. A space takes the place of each tag, since it may be a line break.
 */
export async function stripHtmlAsync(text: string) {
  if (!hasMarkup(text)) return text;
  const parser = await loadParser();
  // The result is only shown as text, so a rough one is better than no message.
  const stripped = parser ? parser.stripHtml(text, ' ') : text.replace(/<[!/a-z][^<>]*>/gi, ' ');
  return stripped.replace(/ {2,}/g, ' ').trim();
}
