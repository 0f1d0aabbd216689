export const hasMarkup = (text: string) => text.includes('<');

const PARSER_TIMEOUT = 3000;

/** Loads the HTML parser. Resolves with `undefined` if the download fails or takes too long. */
function loadHtmlParser() {
  return new Promise<typeof import('./html') | undefined>((resolve) => {
    const timer = setTimeout(() => resolve(undefined), PARSER_TIMEOUT);
    import('./html').then(resolve, () => resolve(undefined)).finally(() => clearTimeout(timer));
  });
}

/**
 * Removes HTML tags. Replaces each tag with a space, because the tag may be a line break. Loads the HTML
 * parser on demand, which makes the initial bundle about 10% smaller.
 */
export async function stripHtmlAsync(text: string) {
  if (!hasMarkup(text)) return text;
  const parser = await loadHtmlParser();
  // If the parser cannot be loaded, use a simple regex. Its result may contain leftover markup, which is
  // harmless because the app only shows it as plain text.
  const plainText = parser ? parser.stripHtml(text, ' ') : text.replace(/<[!/a-z][^<>]*>/gi, ' ');
  return plainText.replace(/ {2,}/g, ' ').trim();
}
