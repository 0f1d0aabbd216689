export const MIN_ZOOM = 12;
export const MAX_ZOOM = 35;

export const clampZoom = (zoom: number) => Math.min(Math.max(zoom, MIN_ZOOM), MAX_ZOOM);

/** The altitude in metres that shows about the same area on a phone as zoom 0. Each zoom level halves it. */
const WORLD_ALTITUDE = 150_000_000;

export const toAltitude = (zoom: number) => WORLD_ALTITUDE / 2 ** zoom;

export const toZoom = (altitude: number) => Math.log2(WORLD_ALTITUDE / altitude);
