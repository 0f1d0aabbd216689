import { act } from '@testing-library/react-native';
import { NEW_DAY_LOAD_DELAY } from '@/helpers/on-each-minute';
import { renderInRoute } from '@/navigation/render-screen';
import { useOnNewDay } from './use-shop-day';

const reload = jest.fn();
function DailyList() {
  useOnNewDay(reload);
  return null;
}
afterEach(() => jest.useRealTimers());

test("waits for the device's random delay after midnight before reloading", () => {
  const midnight = new Date(2026, 5, 11).getTime();
  jest.useFakeTimers({ now: midnight - 10_000 });
  renderInRoute(<DailyList />);
  act(() => jest.advanceTimersByTime(10_000 + NEW_DAY_LOAD_DELAY - 1));
  expect(reload).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(2));
  expect(reload).toHaveBeenCalledTimes(1);
});
