import { clipboardFake } from '../clipboard/fake';
import { share } from '.';

jest.unmock('.');

const content = { message: 'Look at this', title: 'Lamp', url: 'https://one.example/lamp' };
const mockNavigatorShare = (implementation?: () => Promise<void>) =>
  Object.defineProperty(navigator, 'share', { configurable: true, value: implementation });

it.each([
  ['copies the text and the link if the browser has no share sheet', undefined],
  [
    'copies the text and the link if the browser rejects sharing',
    () => Promise.reject(new DOMException('too late', 'NotAllowedError')),
  ],
])('%s', async (_title, shareImplementation) => {
  mockNavigatorShare(shareImplementation);
  expect(await share(content)).toBe('copied');
  expect(clipboardFake.copiedText).toBe('Look at this\nhttps://one.example/lamp');
  await share({ ...content, message: 'See https://one.example/lamp' });
  expect(clipboardFake.copiedText).toBe('See https://one.example/lamp');
  clipboardFake.isUnavailable = true;
  await expect(share(content)).rejects.toThrow();
  clipboardFake.reset();
});

it('returns whether the customer shared the content or dismissed the share sheet', async () => {
  mockNavigatorShare(async () => {});
  expect(await share(content)).toBe('shared');
  mockNavigatorShare(() => Promise.reject(new DOMException('closed', 'AbortError')));
  expect(await share(content)).toBe('dismissed');
  expect(clipboardFake.copiedText).toBeNull();
});
