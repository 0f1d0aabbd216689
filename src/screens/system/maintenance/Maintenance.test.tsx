/*
 * Runs the maintenance screen against fakes for the web view, links, restart and app state. The
 * tests cover its three forms (supplied HTML, a web page and the built-in message) and the check
 * made when the app returns to the foreground. Empty `act` calls let pending promises settle
 * before the fakes are inspected.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { renderScreen } from '@/navigation/render-screen';
import { appStateFake } from '@/platform/app-state/fake';
import { linksFake } from '@/platform/links/fake';
import { restartFake } from '@/platform/restart/fake';
import { webViewFake } from '@/platform/web-view/fake';

beforeEach(() => {
  webViewFake.reset();
  linksFake.reset();
  restartFake.reset();
});

it('opens only safe links in the maintenance HTML', async () => {
  // Each value is both the button's `onclick` and its label, so the loop below can find every
  // button by its URL.
  const urls = ['app_reload', 'https://shop.example', 'tel:+85212345678', 'javascript:alert(1)', 'sms:1'];
  const buttons = urls.map((url) => `<button onclick="${url}">${url}</button>`).join('');
  await renderScreen('Maintenance', { url: 'https://shop.example', html: `<h1>Closed</h1>${buttons}` });
  // `html` takes precedence over `url`, so no web page is opened although both are given.
  expect(webViewFake.page).toBeNull();
  for (const name of urls) fireEvent.press(screen.getByRole('button', { name }));
  await act(async () => {});
  expect(restartFake.count).toBe(1);
  // `app_reload` restarts the app instead of opening a link, and the `javascript:` and `sms:`
  // values match no allowed scheme, so two of the five remain.
  expect(linksFake.openedTargets).toEqual(['https://shop.example', 'tel:+85212345678']);
});

it('restarts the app if the web page sends an "app_reload" message', async () => {
  await renderScreen('Maintenance', { url: 'https://shop.example/closed' });
  // The unrelated message goes first: if it caused a restart as well, the count would be 2.
  for (const type of ['other', 'app_reload']) webViewFake.page?.onMessage?.(JSON.stringify({ type }));
  await act(async () => {});
  expect(restartFake.count).toBe(1);
});

it('shows a built-in message with a retry button if the web page fails to load', async () => {
  await renderScreen('Maintenance', { url: 'https://shop.example/closed' });
  act(() => webViewFake.page?.onError?.({}));
  expect(screen.getByText('Under Maintenance')).toBeOnTheScreen();
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Try Again' })));
  expect(restartFake.count).toBe(1);
});

it('reopens the shop when the customer returns, unless it is still closed', async () => {
  const fetchSpy = jest.spyOn(globalThis, 'fetch');
  const { navigator } = await renderScreen('Maintenance', { html: '<h1>Closed</h1>' });
  async function returnToApp(maintenance: boolean) {
    // Queue the response before the app state changes, because returning to the foreground
    // triggers the request.
    fetchSpy.mockResolvedValueOnce(new Response(JSON.stringify({ maintenance })));
    await act(async () => {
      appStateFake.set('background');
      appStateFake.set('active');
    });
  }
  await returnToApp(true);
  expect(navigator.navigate).not.toHaveBeenCalled();
  await returnToApp(false);
  // Navigation happens only after the response has been fetched and parsed, hence the wait. The
  // single call also proves that the first return did not navigate.
  await waitFor(() => expect(navigator.navigate.mock.calls).toEqual([['AppLoading']]));
  fetchSpy.mockRestore();
});
