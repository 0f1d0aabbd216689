/** Encodes a message as UTF-8 JSON in Base64. */
export function encodeMessage(message: object): string {
  const bytes = encodeURIComponent(JSON.stringify(message)).replace(/%(..)/g, (_, code) =>
    String.fromCharCode(Number.parseInt(code, 16)),
  );
  return btoa(bytes);
}

/** Returns whether this is a web URL. Web views without `onRequest` open no other URLs. */
export const isWebUrl = (url: string) => /^(https?:|about:)/i.test(url);
