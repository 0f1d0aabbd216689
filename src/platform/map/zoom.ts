export const MIN_ZOOM = 12;
export const MAX_ZOOM = 35;

export const limitedZoom = (zoom: number) => Math.min(Math.max(zoom, MIN_ZOOM), MAX_ZOOM);

/** The height in metres from which a phone shows about as much as at zoom 0. Each level halves it. */
const WORLD_ALTITUDE = 150_000_000;

export const altitudeAt = (zoom: number) => WORLD_ALTITUDE / 2 ** zoom;

export const zoomAt = (altitude: number) => Math.log2(WORLD_ALTITUDE / altitude);
