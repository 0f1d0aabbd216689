import { FETCH_STORES_SUCCESS } from '@/core/action-types';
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
  expect(isOpenAt(getTime(11, 12), getTime(10, 9))).toBe(true);
  expect(isOpenAt(getTime(11, 12), getTime(11, 12))).toBe(false);
});
