export const blobOf = (parts: Uint8Array<ArrayBuffer>[], type = ''): Blob => new Blob(parts, { type });
