export const hasMarkup = (text: string) => text.includes('<');

const PARSER_TIMEOUT = 3000;

/** Loads the HTML parser. Resolves with `undefined` if the download fails or takes too long. */
function loadParser() {
  return new Promise<typeof import('./html') | undefined>((resolve) => {
    const timer = setTimeout(() => resolve(undefined), PARSER_TIMEOUT);
    import('./html').then(resolve, () => resolve(undefined)).finally(() => clearTimeout(timer));
  });
}

/**
 * Removes HTML tags without adding the parser to the initial bundle, which would be a tenth larger. The
 * parser is loaded on demand. Each tag is replaced by a space, because it may be a line break.
 */
export async function stripHtmlAsync(text: string) {
  if (!hasMarkup(text)) return text;
  const parser = await loadParser();
  // Without the parser, use a simple regex. Its result may be inaccurate, but it is only shown as text.
  const stripped = parser ? parser.stripHtml(text, ' ') : text.replace(/<[!/a-z][^<>]*>/gi, ' ');
  return stripped.replace(/ {2,}/g, ' ').trim();
}
