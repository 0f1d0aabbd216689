export const createBlob = (parts: Uint8Array<ArrayBuffer>[], type = ''): Blob => new Blob(parts, { type });
