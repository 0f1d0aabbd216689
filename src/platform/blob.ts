type Bytes = Uint8Array<ArrayBuffer>;

/**
 * Creates a `Blob` that keeps its bytes in memory. React Native's own `Blob` throws if it is created from
 * bytes.
 */
export function createBlob(parts: Bytes[], type = ''): Blob {
  const size = parts.reduce((sum, { length }) => sum + length, 0);
  const bytes = new Uint8Array(size);
  let offset = 0;
  for (const part of parts) {
    bytes.set(part, offset);
    offset += part.length;
  }
  return {
    size,
    type: type.toLowerCase(),
    bytes: async () => bytes.slice(),
    arrayBuffer: async () => bytes.slice().buffer,
    text: async () => new TextDecoder().decode(bytes),
    slice: (start, end, contentType) => createBlob([bytes.subarray(start, end)], contentType),
    stream: () =>
      new ReadableStream({
        start(controller) {
          controller.enqueue(bytes.slice());
          controller.close();
        },
      }),
  };
}
