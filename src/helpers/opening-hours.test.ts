/*
 * Checks when a listed store counts as open, depending on its time slots and on the day its list
 * was loaded. Both tests fill the real store state and move the clock.
 */
import { FETCH_STORES_SUCCESS } from '@/core/action-types';
import { fetchStoresAction } from '@/core/actions';
import { updateServerClock } from '@/core/shop-clock';
import { stateStore } from '@/core/store';
import { isStoreOpen } from './opening-hours';

test("counts a store as open on a new day until today's opening hours have loaded", () => {
  const getTime = (day: number, hour: number) => new Date(2026, 5, day, hour).toISOString();
  const store = { id: 1, code: 'A', todayOpenTimeSlots: [{ start: getTime(10, 10), end: getTime(10, 22) }] };
  const isOpenAt = (time: string, updatedAt: string) => {
    stateStore.dispatch({ type: FETCH_STORES_SUCCESS, payload: [store], updatedAt });
    jest.spyOn(Date, 'now').mockReturnValue(Date.parse(time));
    return isStoreOpen(store);
  };
  expect(isOpenAt(getTime(10, 12), getTime(10, 9))).toBe(true);
  expect(isOpenAt(getTime(10, 23), getTime(10, 9))).toBe(false);
  // The list dates from the day before, so the old slots are ignored and the store counts as open.
  // In the next case the list is from today, so the same slots mean closed.
  expect(isOpenAt(getTime(11, 12), getTime(10, 9))).toBe(true);
  expect(isOpenAt(getTime(11, 12), getTime(11, 12))).toBe(false);
});

test('counts a store without opening hours as closed if the stores were loaded at midnight with a slow clock', () => {
  const midnight = new Date(2026, 5, 11).getTime();
  jest.restoreAllMocks();
  // The device shows 23:59:52 when the server is at 00:00:02. Stamped with device time, the list
  // would look outdated at noon and the store would count as open.
  jest.useFakeTimers({ now: midnight - 8000 });
  updateServerClock(new Date(midnight + 2000).toUTCString(), Date.now());
  stateStore.dispatch(fetchStoresAction({ stores: [{ id: 1, code: 'A' }] }));
  jest.setSystemTime(midnight + 12 * 3_600_000);
  expect(isStoreOpen({ code: 'A' })).toBe(false);
  jest.useRealTimers();
});
