export const hasMarkup = (text: string) => text.includes('<');

const PARSER_TIMEOUT = 3000;

/** Resolves with nothing when the download fails or stalls. */
function loadParser() {
  return new Promise<typeof import('./html') | undefined>((resolve) => {
    const timer = setTimeout(() => resolve(undefined), PARSER_TIMEOUT);
    import('./html').then(resolve, () => resolve(undefined)).finally(() => clearTimeout(timer));
  });
}

/** `stripHtml` for code of the first page: the parser would add a tenth to its weight, so it loads on demand. */
export async function plainText(text: string, instead = '') {
  if (!hasMarkup(text)) return text;
  const parser = await loadParser();
  // The result is only shown as text, so a rough one is better than no message.
  return parser ? parser.stripHtml(text, instead) : text.replace(/<[!/a-z][^<>]*>/gi, instead);
}
