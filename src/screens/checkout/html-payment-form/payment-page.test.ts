import { FETCH_SYSTEM_SETTINGS_SUCCESS } from '@/core/action-types';
import { stateStore } from '@/core/store';
import { htmlPaymentFormHtml, judgeUrl, withoutQuery } from './payment-page';

test('the form escapes its URL, names and values', () => {
  const html = htmlPaymentFormHtml('https://pay.example/?a=1&b="2"', { 'x"y': '"><script>&' });
  expect(html).toContain('action="https://pay.example/?a=1&amp;b=&quot;2&quot;"');
  expect(html).toContain('name="x&quot;y" value="&quot;&gt;&lt;script&gt;&amp;"');
});

test.each([
  ['https://pay.example/a/pay?token=1', ['isPassing']],
  ['https://pay.example.evil/a/pay', []],
  ['https://pay.example/a/repay', []],
  ['https://shop.example/order/complete/?uuid=1', ['isPassing']],
  ['https://shop.example/en-HK/checkout/', ['isPassing', 'isCancel']],
  ['https://shop.example/en-HK/checkout/reserved/1', ['isRefused']],
])('%s', (url, flags) => {
  const verdict = Object.entries(judgeUrl(url, 'https://pay.example/start'));
  expect(verdict.filter(([, holds]) => holds).map(([name]) => name)).toEqual(flags);
});

test.each([['/wait'], [['', '/other', '/wait']]])(
  'the shop’s spinner paths %j cover their pages',
  (value) => {
    const payload = [{ name: 'frontend.mobile.show_spinner_path.payment', value }];
    stateStore.dispatch({ type: FETCH_SYSTEM_SETTINGS_SUCCESS, payload });
    const isCovered = (path: string) =>
      judgeUrl(`https://bank.example${path}`, 'https://pay.example').isPassing;
    expect(['/wait?step=2', '/wait/more', ''].map(isCovered)).toEqual([true, false, false]);
  },
);

test('a reported URL has no query', () => {
  expect(withoutQuery('https://pay.example/a?token=1#b')).toBe('https://pay.example/a');
});
