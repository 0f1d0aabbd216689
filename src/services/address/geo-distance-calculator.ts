import { fetchAvailablePickupStoresAll } from '@/api/endpoints/shipments';
import { fetchStoresAll } from '@/api/endpoints/stores';
import { logger } from '@/core/logger';
import type { Store } from '@/core/records';
import { locate } from '@/platform/location';

/** A store with its distance from the device in kilometres. */
export type StoreWithDistance = Store & { distance?: number };
type StoresCallback = (stores: StoreWithDistance[]) => void;

const EARTH_RADIUS_KM = 6371;

const toRad = (degrees: number) => (degrees * Math.PI) / 180;

/** Returns the distance between two points in kilometres. */
function calcDistanceBetween(lat1: number, lon1: number, lat2: number, lon2: number) {
  const a =
    Math.sin(toRad(lat2 - lat1) / 2) ** 2 +
    Math.cos(toRad(lat1)) * Math.cos(toRad(lat2)) * Math.sin(toRad(lon2 - lon1) / 2) ** 2;
  return EARTH_RADIUS_KM * 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a));
}

/** Calls `onSuccess` with the stores as they are. To sort the stores by distance, use `_updateDistance`. */
const updateDistance = (
  stores: StoreWithDistance[],
  onSuccess: StoresCallback,
  _onFailure?: StoresCallback,
) => onSuccess(stores);

export const GeoDistanceCalculator = {
  toRad,
  calcDistanceBetween,
  updateDistance,

  /**
   * Sorts the stores by their distance from the device. If the position is unavailable, passes the unsorted
   * stores to `onFailure`.
   */
  async _updateDistance(stores: StoreWithDistance[], onSuccess: StoresCallback, onFailure: StoresCallback) {
    const position = await locate();
    if (typeof position === 'string') return onFailure(stores);
    const { latitude, longitude } = position;
    const storesWithDistance = stores.map((store) => ({
      ...store,
      distance: calcDistanceBetween(Number(store.lat), Number(store.long), latitude, longitude),
    }));
    onSuccess(storesWithDistance.sort((store, other) => store.distance - other.distance));
  },

  async updateStoreInfo(onSuccess: StoresCallback, onFailure: StoresCallback, isPickup = false) {
    try {
      const { stores } = isPickup
        ? await fetchAvailablePickupStoresAll({ id: null })
        : await fetchStoresAll();
      updateDistance(stores, onSuccess, onFailure);
    } catch (failure) {
      logger.warn('Failed to fetch the stores', failure);
    }
  },
};
