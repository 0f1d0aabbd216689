/** The JSON text as UTF-8 in Base64. */
export function encodeMessage(message: object): string {
  const bytes = encodeURIComponent(JSON.stringify(message)).replace(/%(..)/g, (_, code) =>
    String.fromCharCode(Number.parseInt(code, 16)),
  );
  return btoa(bytes);
}

/** The URLs that a page may open when the caller gives no `onRequest`. */
export const isWebAddress = (url: string) => /^(https?:|about:)/i.test(url);
