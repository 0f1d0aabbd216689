import { clipboardFake } from '../clipboard/fake';
import { share } from '.';

jest.unmock('.');

const content = { message: 'Look at this', title: 'Lamp', url: 'https://one.example/lamp' };
const answer = (call?: () => Promise<void>) =>
  Object.defineProperty(navigator, 'share', { configurable: true, value: call });

it.each([
  ['there is none', undefined],
  ['it refuses', () => Promise.reject(new DOMException('too late', 'NotAllowedError'))],
])('copies text and link once where the browser cannot share: %s', async (_, call) => {
  answer(call);
  expect(await share(content)).toBe('copied');
  expect(clipboardFake.text).toBe('Look at this\nhttps://one.example/lamp');
  await share({ ...content, message: 'See https://one.example/lamp' });
  expect(clipboardFake.text).toBe('See https://one.example/lamp');
  clipboardFake.isUnavailable = true;
  await expect(share(content)).rejects.toThrow();
  clipboardFake.reset();
});

it('tells sharing from closing the sheet', async () => {
  answer(async () => {});
  expect(await share(content)).toBe('shared');
  answer(() => Promise.reject(new DOMException('closed', 'AbortError')));
  expect(await share(content)).toBe('dismissed');
  expect(clipboardFake.text).toBeNull();
});
