/*
 * Checks how translations from the server combine with a downloaded language table, while the test
 * decides when the download ends. The tests share one `Locale` and depend on their order: the
 * second expects `en-HK` still to be current after the first.
 */
import { Locale, t } from './locale';
import { logger } from './logger';

jest.mock('@/locales/tables', () => {
  // Holds the resolver of the latest request, so that `arrive` can finish the download at a chosen
  // moment.
  let resolveTable: (table: object) => void;
  const requireLocaleFile = jest.fn(
    () =>
      new Promise((resolve) => {
        resolveTable = resolve;
      }),
  );
  return { requireLocaleFile, arrive: (table: object) => resolveTable(table) };
});

test('keeps translations from the server if they arrive before the built-in translations', async () => {
  const { requireLocaleFile, arrive } = jest.requireMock('@/locales/tables');
  const onReady = jest.fn();
  Locale.ready.then(onReady);
  Locale.addTranslations({ 'en-HK': { ui: { alert: { ok: 'Fine' } } } });
  // A timer callback runs after the pending promise callbacks, so the next line proves that
  // `ready` waits for the table.
  await new Promise((resolve) => setTimeout(resolve));
  expect(onReady).not.toHaveBeenCalled();

  arrive({ ui: { alert: { ok: 'OK', cancel: 'Cancel' } } });
  await Locale.ready;
  expect([t('ui.alert.ok'), t('ui.alert.cancel')]).toEqual(['Fine', 'Cancel']);
  expect(requireLocaleFile.mock.calls).toEqual([['en-hk']]);
});

test('keeps the previous language if the selected language fails to download, but saves the selection', async () => {
  jest.spyOn(logger, 'error').mockImplementation();
  const { requireLocaleFile } = jest.requireMock('@/locales/tables');
  requireLocaleFile.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  await Locale.setLocale('zh-HK');
  expect(Locale.currentLocale()).toBe('en-HK');
  expect(await Locale.getSavedLocale()).toBe('zh-HK');
});
