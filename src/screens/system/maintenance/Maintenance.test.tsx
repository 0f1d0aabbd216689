import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderScreen } from '@/navigation/render-screen';
import { linksFake } from '@/platform/links/fake';
import { restartFake } from '@/platform/restart/fake';
import { webViewFake } from '@/platform/web-view/fake';

beforeEach(() => {
  webViewFake.reset();
  linksFake.reset();
  restartFake.reset();
});

it('prefers the words of the shop to its page, and opens only what is harmless', async () => {
  const addresses = [
    'app_reload',
    'https://shop.example',
    'tel:+85212345678',
    'javascript:alert(1)',
    'sms:1',
  ];
  const buttons = addresses.map((address) => `<button onclick="${address}">${address}</button>`).join('');
  await renderScreen('Maintenance', { url: 'https://shop.example', html: `<h1>Closed</h1>${buttons}` });
  expect(webViewFake.page).toBeNull();
  for (const name of addresses) fireEvent.press(screen.getByRole('button', { name }));
  await act(async () => {});
  expect(restartFake.count).toBe(1);
  expect(linksFake.opened).toEqual(['https://shop.example', 'tel:+85212345678']);
});

it('starts anew when its page says so', async () => {
  await renderScreen('Maintenance', { url: 'https://shop.example/closed' });
  for (const type of ['other', 'app_reload']) webViewFake.page?.onMessage?.(JSON.stringify({ type }));
  await act(async () => {});
  expect(restartFake.count).toBe(1);
});

it('says so itself, with a way out, when its page cannot be loaded', async () => {
  await renderScreen('Maintenance', { url: 'https://shop.example/closed' });
  act(() => webViewFake.page?.onError?.({}));
  expect(screen.getByText('Under Maintenance')).toBeOnTheScreen();
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Try Again' })));
  expect(restartFake.count).toBe(1);
});
