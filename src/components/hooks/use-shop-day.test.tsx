import { act } from '@testing-library/react-native';
import { NEW_DAY_LOAD_DELAY } from '@/helpers/each-minute';
import { renderInRoute } from '@/navigation/render-screen';
import { useOnNewDay } from './use-shop-day';

const load = jest.fn();
function List() {
  useOnNewDay(load);
  return null;
}
afterEach(() => jest.useRealTimers());

test('a new day is loaded at the moment that this application has drawn', () => {
  const midnight = new Date(2026, 5, 11).getTime();
  jest.useFakeTimers({ now: midnight - 10_000 });
  renderInRoute(<List />);
  act(() => jest.advanceTimersByTime(10_000 + NEW_DAY_LOAD_DELAY - 1));
  expect(load).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(2));
  expect(load).toHaveBeenCalledTimes(1);
});
