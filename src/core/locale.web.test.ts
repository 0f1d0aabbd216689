import { Locale, t } from './locale';
import { logger } from './logger';

jest.mock('@/locales/tables', () => {
  let arrive: (table: object) => void;
  const requireLocaleFile = jest.fn(
    () =>
      new Promise((resolve) => {
        arrive = resolve;
      }),
  );
  return { requireLocaleFile, arrive: (table: object) => arrive(table) };
});

test('a table that arrives late lies below the texts that the server sent meanwhile', async () => {
  const { requireLocaleFile, arrive } = jest.requireMock('@/locales/tables');
  const ready = jest.fn();
  Locale.ready.then(ready);
  Locale.addTranslations({ 'en-HK': { ui: { alert: { ok: 'Fine' } } } });
  await new Promise((resolve) => setTimeout(resolve));
  expect(ready).not.toHaveBeenCalled();

  arrive({ ui: { alert: { ok: 'OK', cancel: 'Cancel' } } });
  await Locale.ready;
  expect([t('ui.alert.ok'), t('ui.alert.cancel')]).toEqual(['Fine', 'Cancel']);
  expect(requireLocaleFile.mock.calls).toEqual([['en-hk']]);
});

test('a language whose texts cannot be downloaded is stored, and the former one stays on screen', async () => {
  jest.spyOn(logger, 'error').mockImplementation();
  const { requireLocaleFile } = jest.requireMock('@/locales/tables');
  requireLocaleFile.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  await Locale.setLocale('zh-HK');
  expect(Locale.currentLocale()).toBe('en-HK');
  expect(await Locale.getSavedLocale()).toBe('zh-HK');
});
