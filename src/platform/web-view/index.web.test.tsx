import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { WebView } from '.';
import type { WebViewProps } from './types';

jest.unmock('.');
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const page = document.body.appendChild(document.createElement('div'));
const root = createRoot(page);

async function show(props: WebViewProps) {
  await act(async () => root.render(<WebView {...props} />));
  return page.querySelector('iframe')!;
}

const say = (source: Window | null, data: unknown) =>
  act(async () => void window.dispatchEvent(new MessageEvent('message', { source, data })));

it('hears its own page alone, and only in the expected form', async () => {
  const onMessage = jest.fn();
  const frame = await show({ source: { html: '<p>Text' }, onMessage });
  expect(frame.getAttribute('sandbox')).not.toContain('allow-same-origin');
  await say(window, { webView: 'message', value: 'forged' });
  await say(null, { webView: 'message', value: 'forged' });
  await say(frame.contentWindow, { webView: 'message', value: { not: 'a text' } });
  await say(frame.contentWindow, null);
  expect(onMessage).not.toHaveBeenCalled();
  await say(frame.contentWindow, { webView: 'message', value: '420' });
  expect(onMessage.mock.calls).toEqual([['420']]);
});

it('hears a page that speaks as soon as it is there', async () => {
  const onMessage = jest.fn();
  const speak = () => {
    const source = page.querySelector('iframe')?.contentWindow;
    window.dispatchEvent(new MessageEvent('message', { source, data: { webView: 'message', value: '420' } }));
  };
  // React calls the reference of a later element before it runs any passive effect.
  await act(async () =>
    root.render(
      <>
        <WebView key="another" source={{ html: '<p>Text' }} onMessage={onMessage} />
        <p ref={speak} />
      </>,
    ),
  );
  expect(onMessage).toHaveBeenCalledWith('420');
});

it('asks for each link and follows allowed web addresses without the limits of the document', async () => {
  const onRequest = jest.fn(({ url }: { url: string }) => !url.includes('/product/'));
  const props = { source: { html: '<a href="/x">Link</a>' }, onRequest };
  const frame = await show(props);
  await say(frame.contentWindow, { webView: 'request', value: 'https://forged.example', secret: 'guessed' });
  expect(onRequest).not.toHaveBeenCalled();
  const secret = /secret: '([^']+)'/.exec(frame.srcdoc)![1];
  const press = (value: string) => say(frame.contentWindow, { webView: 'request', value, secret });
  await press('https://one.example/product/1');
  await press('javascript:alert(1)');
  expect(page.querySelector('iframe')).toBe(frame);
  await press('https://one.example/help');
  const next = page.querySelector('iframe')!;
  expect(next.src).toBe('https://one.example/help');
  expect(next.getAttribute('sandbox')).toContain('allow-same-origin');
  expect(next.getAttribute('sandbox')).not.toContain('top-navigation');
  expect((await show({ ...props, source: { html: 'Another' } })).srcdoc).toContain('Another');
});

it('posts a form into its frame once, in place of the document', async () => {
  const posted: [string, string, unknown][] = [];
  jest.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
    posted.push([this.action, this.target, Object.fromEntries(new FormData(this))]);
  });
  const form = { action: 'https://pay.example/start', fields: { submit: 'a&b"c' } };
  const frame = await show({ source: { html: 'unused', form } });
  await show({ source: { html: 'unused', form: { ...form } } });
  expect(posted).toEqual([['https://pay.example/start', frame.name, { submit: 'a&b"c' }]]);
  expect(frame.srcdoc).toBe('');
  await show({ source: { html: '', form: { action: 'javascript:alert(1)', fields: {} } } });
  expect(posted).toHaveLength(1);
});
