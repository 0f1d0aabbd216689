export const MIN_ZOOM = 12;
export const MAX_ZOOM = 35;

export const clampZoom = (zoom: number) => Math.min(Math.max(zoom, MIN_ZOOM), MAX_ZOOM);

/**
 * The altitude in metres that corresponds to zoom level 0 on a phone. Each zoom level halves the altitude.
 */
const ZOOM_0_ALTITUDE = 150_000_000;

export const toAltitude = (zoom: number) => ZOOM_0_ALTITUDE / 2 ** zoom;

export const toZoom = (altitude: number) => Math.log2(ZOOM_0_ALTITUDE / altitude);
