/** Encodes a message as JSON in UTF-8 and Base64. */
export function encodeMessage(message: object): string {
  const bytes = encodeURIComponent(JSON.stringify(message)).replace(/%(..)/g, (_, code) =>
    String.fromCharCode(Number.parseInt(code, 16)),
  );
  return btoa(bytes);
}

/** Returns whether a page may open the URL if the caller passes no `onRequest`. */
export const isWebUrl = (url: string) => /^(https?:|about:)/i.test(url);
