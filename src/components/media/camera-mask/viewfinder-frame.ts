/**
 * Returns the square in the middle of the window that shows customers where to place a QR code or barcode.
 * Codes outside the square are scanned too.
 */
export function getViewfinderFrame({ width, height }: { width: number; height: number }) {
  const side = 0.6 * Math.min(width, height);
  return { side, left: (width - side) / 2, top: (height - side) / 2 };
}
