/** Kilometres between two positions. */
export function distance(lat1: number, long1: number, lat2: number, long2: number) {
  const rad = (degrees: number) => (degrees * Math.PI) / 180;
  const a =
    Math.sin(rad(lat2 - lat1) / 2) ** 2 +
    Math.cos(rad(lat1)) * Math.cos(rad(lat2)) * Math.sin(rad(long2 - long1) / 2) ** 2;
  return 12_742 * Math.asin(Math.sqrt(a));
}
