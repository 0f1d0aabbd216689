/*
 * Checks that a pending prioritised request holds back `afterFirstScreen` even once the screen is
 * shown.
 */
import { afterFirstScreen, markFirstScreenShown, prioritiseRequest } from './first-screen';

/**
 * Waits long enough for the idle callback to run, but far less than the 5000 ms fallback.
 */
const pause = () => new Promise((resolve) => setTimeout(resolve, 20));

test('delays background work until the first screen has its data', async () => {
  const onFirstScreenReady = jest.fn();
  afterFirstScreen.then(onFirstScreenReady);
  let respond = (_: string) => {};
  const request = prioritiseRequest(new Promise<string>((resolve) => (respond = resolve)));
  markFirstScreenShown();
  await pause();
  expect(onFirstScreenReady).not.toHaveBeenCalled();
  respond('products');
  expect(await request).toBe('products');
  await pause();
  expect(onFirstScreenReady).toHaveBeenCalled();
});
