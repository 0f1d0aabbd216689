/** Encodes a message as UTF-8 JSON in Base64. */
export function encodeMessage(message: object): string {
  const binaryString = encodeURIComponent(JSON.stringify(message)).replace(/%(..)/g, (_, code) =>
    String.fromCharCode(Number.parseInt(code, 16)),
  );
  return btoa(binaryString);
}

/** Returns whether this is a web URL. Web views without an `onRequest` handler open only web URLs. */
export const isWebUrl = (url: string) => /^(https?:|about:)/i.test(url);
