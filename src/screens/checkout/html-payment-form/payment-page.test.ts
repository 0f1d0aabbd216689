/*
 * Checks how payment page URLs are classified, and that the form page and the shortened URLs come
 * out as expected. The classification cases compare the names of the flags that are set.
 * Configured spinner paths come from the system settings, so the cases for them fill the store
 * before they classify a URL.
 */
import { FETCH_SYSTEM_SETTINGS_SUCCESS } from '@/core/action-types';
import { stateStore } from '@/core/store';
import { classifyPageUrl, htmlPaymentFormHtml, removeQuery } from './payment-page';

test('escapes the URL, field names and values in the payment form', () => {
  const html = htmlPaymentFormHtml('https://pay.example/?a=1&b="2"', { 'x"y': '"><script>&' });
  expect(html).toContain('action="https://pay.example/?a=1&amp;b=&quot;2&quot;"');
  expect(html).toContain('name="x&quot;y" value="&quot;&gt;&lt;script&gt;&amp;"');
});

test.each([
  ["shows the spinner on the gateway's payment steps", 'https://pay.example/a/pay?token=1', ['needsSpinner']],
  ['hides the spinner if the same path is on another host', 'https://pay.example.evil/a/pay', []],
  ['hides the spinner if the path ends in "repay" instead of "pay"', 'https://pay.example/a/repay', []],
  [
    "shows the spinner on the shop's order completion page",
    'https://shop.example/order/complete/?uuid=1',
    ['needsSpinner'],
  ],
  [
    'treats a return to the checkout as a cancelled payment',
    'https://shop.example/en-HK/checkout/',
    ['needsSpinner', 'isCancel'],
  ],
  [
    "blocks the website's confirmation page for reserved orders",
    'https://shop.example/en-HK/checkout/reserved/1',
    ['isBlocked'],
  ],
])('%s', (_title, url, expectedFlags) => {
  // The payment URL only contributes its origin here, so its path `/start` plays no part.
  const flagEntries = Object.entries(classifyPageUrl(url, 'https://pay.example/start'));
  // The names keep the order of the returned object's properties, so `needsSpinner` comes before
  // `isCancel` in the expected lists.
  expect(flagEntries.filter(([, isSet]) => isSet).map(([name]) => name)).toEqual(expectedFlags);
});

test.each([['/wait'], [['', '/other', '/wait']]])(
  'shows the spinner only on the configured paths (%j)',
  (value) => {
    const payload = [{ name: 'frontend.mobile.show_spinner_path.payment', value }];
    stateStore.dispatch({ type: FETCH_SYSTEM_SETTINGS_SUCCESS, payload });
    const needsSpinner = (path: string) =>
      classifyPageUrl(`https://bank.example${path}`, 'https://pay.example').needsSpinner;
    // The query is ignored, but the rest of the path must match. The last URL has an empty path,
    // which would match the empty configured entry if that weren't filtered out.
    expect(['/wait?step=2', '/wait/more', ''].map(needsSpinner)).toEqual([true, false, false]);
  },
);

test('removes the query and the fragment from a URL', () => {
  expect(removeQuery('https://pay.example/a?token=1#b')).toBe('https://pay.example/a');
});
