export function getDistanceInKm(lat1: number, long1: number, lat2: number, long2: number) {
  const toRadians = (degrees: number) => (degrees * Math.PI) / 180;
  const a =
    Math.sin(toRadians(lat2 - lat1) / 2) ** 2 +
    Math.cos(toRadians(lat1)) * Math.cos(toRadians(lat2)) * Math.sin(toRadians(long2 - long1) / 2) ** 2;
  return 12_742 * Math.asin(Math.sqrt(a));
}
