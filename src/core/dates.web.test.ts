test('applies a date format that arrives from the server before the built-in translations', async () => {
  // Load the modules here, because the translations would finish loading before the test starts.
  const { dayjs } = jest.requireActual<typeof import('./dates')>('./dates');
  const { Locale } = jest.requireActual<typeof import('./locale')>('./locale');
  const { logger } = jest.requireActual<typeof import('./logger')>('./logger');
  const warn = jest.spyOn(logger, 'warn').mockImplementation();
  Locale.addTranslations({ 'en-HK': { ui: { moment: { longDateFormat: { L: 'MM/DD/YYYY' } } } } });
  await Locale.ready;
  expect(dayjs('2026-12-31').format('L, MMM')).toBe('12/31/2026, Dec');
  expect(warn).not.toHaveBeenCalled();
});
