import { act } from '@testing-library/react-native';
import { NEW_DAY_LOAD_DELAY } from '@/helpers/on-each-minute';
import { renderInRoute } from '@/navigation/render-screen';
import { appStateFake } from '@/platform/app-state/fake';
import { useOnNewDay } from './use-shop-day';

const reload = jest.fn();
beforeEach(() => reload.mockReset());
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

test('reloads when the customer returns to the app and the screen, and again after a failure', async () => {
  jest.useFakeTimers({ now: new Date(2026, 5, 10, 12) });
  const { blur, focus } = renderInRoute(<DailyList />);
  act(() => appStateFake.set('background'));
  await act(() => jest.advanceTimersByTimeAsync(20 * 3_600_000));
  blur();
  act(() => appStateFake.set('active'));
  expect(reload).not.toHaveBeenCalled();

  reload.mockResolvedValueOnce(false);
  focus();
  expect(reload).toHaveBeenCalledTimes(1);
  await act(() => jest.advanceTimersByTimeAsync(180_000));
  expect(reload).toHaveBeenCalledTimes(2);
});
