import { afterFirstScreen, markFirstScreenShown, prioritiseRequest } from './first-screen';

const pause = () => new Promise((resolve) => setTimeout(resolve, 20));

test('what nobody waits for lets the first screen have its data', async () => {
  const then = jest.fn();
  afterFirstScreen.then(then);
  let answer = (_: string) => {};
  const request = prioritiseRequest(new Promise<string>((resolve) => (answer = resolve)));
  markFirstScreenShown();
  await pause();
  expect(then).not.toHaveBeenCalled();
  answer('products');
  expect(await request).toBe('products');
  await pause();
  expect(then).toHaveBeenCalled();
});
