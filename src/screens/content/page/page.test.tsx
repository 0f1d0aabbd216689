import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import CustomWebView from '@/components/media/custom-web-view';
import { SET_API_ENDPOINT } from '@/core/action-types';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { setupTestServer } from '../../../../shop-server/testing';

const shop = setupTestServer();
const setApiEndpoint = (apiEndpoint: string) => stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint });
beforeEach(() => setApiEndpoint(shop.url));

const findWebViewProps = () => waitFor(() => screen.UNSAFE_getByType(CustomWebView).props);

it('opens a linked page only once after a double press', async () => {
  const { navigator, getParams } = await renderScreen('Page', { code: 'shipping' });
  const { source, onShouldStartLoadWithRequest: request } = await findWebViewProps();
  expect(source.html).toContain('Home delivery');
  expect(getParams().title).toBe('Delivery');

  expect(request({ url: 'https://video.example/1', mainDocumentURL: source.baseUrl })).toBe(true);
  expect(request({ url: `${source.baseUrl}#part` })).toBe(true);
  const { href: url } = new URL('/pages/returns', source.baseUrl);
  expect([request({ url }), request({ url })]).toEqual([false, false]);
  expect(navigator.push.mock.calls).toEqual([['Page', { slug: 'returns' }]]);
});

it("follows an external page's redirects, but opens its links in the in-app browser", async () => {
  const { navigator } = await renderScreen('Page', {
    url: 'https://a.example/:shop:size',
    urlReplace: { size: 'm' },
  });
  const { source, onLoadEnd, onShouldStartLoadWithRequest: request } = await findWebViewProps();
  expect(source.uri).toMatch(/^https:\/\/a\.example\/\w*m$/);
  expect(request({ url: 'https://www.a.example/' })).toBe(true);
  act(onLoadEnd);
  expect(request({ url: 'https://video.example/1', mainDocumentURL: 'https://www.a.example/' })).toBe(true);
  expect([request({ url: `${source.uri}#top` }), request({ url: 'https://b.example/' })]).toEqual([
    true,
    false,
  ]);
  expect(navigator.navigate.mock.calls).toEqual([['WebBrowserModal', { pageUrl: 'https://b.example/' }]]);
});

it('loads an external page over HTTPS and shows a retry button if that fails', async () => {
  await renderScreen('Page', { url: 'http://a.example/' });
  act((await findWebViewProps()).onError);
  fireEvent.press(screen.getByRole('button', { name: /try again|retry/i }));
  expect((await findWebViewProps()).source).toEqual({ uri: 'https://a.example/' });
});

it('shows an empty screen for a missing page and a retry button after a network error', async () => {
  const { reopen } = await renderScreen('Page', { slug: 'nothing' });
  await screen.findByText('Page not found');
  setApiEndpoint('http://127.0.0.1:1');
  reopen({ slug: 'returns' });
  await screen.findByRole('button', { name: /try again|retry/i });
});
