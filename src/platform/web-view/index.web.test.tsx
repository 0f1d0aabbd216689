/*
 * Renders the browser's web view into a real DOM and plays the page's part by dispatching message
 * events on the app's window. The tests share one container and one root, so each render updates
 * or replaces what the previous test left mounted.
 */
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { WebView } from '.';
import type { WebViewProps } from './types';

jest.unmock('.');
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const container = document.body.appendChild(document.createElement('div'));
const root = createRoot(container);

async function renderWebView(props: WebViewProps) {
  await act(async () => root.render(<WebView {...props} />));
  return container.querySelector('iframe')!;
}

/**
 * The constructor lets a test choose any `source`. The event's `origin` stays empty, which skips
 * the web view's origin check.
 */
const sendMessage = (source: Window | null, data: unknown) =>
  act(async () => void window.dispatchEvent(new MessageEvent('message', { source, data })));

it('accepts messages only from its own page and in the expected format', async () => {
  const onMessage = jest.fn();
  const frame = await renderWebView({ source: { html: '<p>Text' }, onMessage });
  expect(frame.getAttribute('sandbox')).not.toContain('allow-same-origin');
  await sendMessage(window, { webView: 'message', value: 'forged' });
  await sendMessage(null, { webView: 'message', value: 'forged' });
  // From here on the sender is right, so only the format check can reject the data.
  await sendMessage(frame.contentWindow, { webView: 'message', value: { not: 'a text' } });
  await sendMessage(frame.contentWindow, null);
  expect(onMessage).not.toHaveBeenCalled();
  await sendMessage(frame.contentWindow, { webView: 'message', value: '420' });
  expect(onMessage.mock.calls).toEqual([['420']]);
});

it('receives a message that the page sends as soon as the web view has mounted', async () => {
  const onMessage = jest.fn();
  const sendMessageOnMount = () => {
    const source = container.querySelector('iframe')?.contentWindow;
    window.dispatchEvent(new MessageEvent('message', { source, data: { webView: 'message', value: '420' } }));
  };
  // Send the message from a ref, which React attaches before it runs any passive effect.
  await act(async () =>
    root.render(
      <>
        <WebView key="another" source={{ html: '<p>Text' }} onMessage={onMessage} />
        <p ref={sendMessageOnMount} />
      </>,
    ),
  );
  // The web view adds its listener in a layout effect and precedes the paragraph in the tree, so
  // it is already listening when the paragraph's ref runs.
  expect(onMessage).toHaveBeenCalledWith('420');
});

it('opens only links that the customer has pressed and that `onRequest` allows', async () => {
  const onRequest = jest.fn(({ url }: { url: string }) => !url.includes('/product/'));
  const props = { source: { html: '<a href="/x">Link</a>' }, onRequest };
  const frame = await renderWebView(props);
  await sendMessage(frame.contentWindow, {
    webView: 'request',
    value: 'https://forged.example',
    secret: 'guessed',
  });
  expect(onRequest).not.toHaveBeenCalled();
  // The bridge script inside `srcdoc` contains the secret that a genuine link press must send.
  const secret = /secret: '([^']+)'/.exec(frame.srcdoc)![1];
  const pressLink = (value: string) =>
    sendMessage(frame.contentWindow, { webView: 'request', value, secret });
  await pressLink('https://one.example/product/1');
  // `onRequest` allows this URL, because it lacks "/product/". Only the additional `isWebUrl`
  // check stops it.
  await pressLink('javascript:alert(1)');
  expect(container.querySelector('iframe')).toBe(frame);
  await pressLink('https://one.example/help');
  // An opened link changes the secret and thus the iframe's key, so React mounts a new element and
  // `frame` is outdated.
  const nextFrame = container.querySelector('iframe')!;
  expect(nextFrame.src).toBe('https://one.example/help');
  expect(nextFrame.getAttribute('sandbox')).toContain('allow-same-origin');
  expect(nextFrame.getAttribute('sandbox')).not.toContain('top-navigation');
  // The opened link belongs to the previous HTML. A different source therefore drops it and shows
  // inline HTML again.
  expect((await renderWebView({ ...props, source: { html: 'Another' } })).srcdoc).toContain('Another');
});

it('submits the form only once, even if the web view renders again', async () => {
  const submissions: [string, string, unknown][] = [];
  // Records the fields during the call, because `postForm` removes the form right afterwards.
  jest.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    submissions.push([this.action, this.target, Object.fromEntries(new FormData(this))]);
  });
  const form = { action: 'https://pay.example/start', fields: { submit: 'a&b"c' } };
  const frame = await renderWebView({ source: { html: 'unused', form } });
  // The copied form is a new object with equal content. Its JSON key is unchanged, so it isn't
  // posted again.
  await renderWebView({ source: { html: 'unused', form: { ...form } } });
  expect(submissions).toEqual([['https://pay.example/start', frame.name, { submit: 'a&b"c' }]]);
  expect(frame.srcdoc).toBe('');
  // This form has a new key and does reach `postForm`, which returns early because the action
  // isn't an HTTP URL.
  await renderWebView({ source: { html: '', form: { action: 'javascript:alert(1)', fields: {} } } });
  expect(submissions).toHaveLength(1);
});
