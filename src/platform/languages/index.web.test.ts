import { languages } from '.';

jest.unmock('.');

it.each([
  ['zh-TW', 'zh', 'Hant'],
  ['zh-CN', 'zh', 'Hans'],
  ['zh-Hant-CN', 'zh', 'Hant'],
  ['zh', 'zh', null],
  ['en-HK', 'en', 'Latn'],
])('returns the language and script of %s', (languageTag, languageCode, scriptCode) => {
  jest.spyOn(navigator, 'languages', 'get').mockReturnValue([languageTag, 'x']);
  expect(languages.preferred()[0]).toEqual({ languageTag, languageCode, scriptCode });
});

it('sets the page language', () => {
  languages.setPageLanguage('zh-HK');
  expect(document.documentElement.lang).toBe('zh-HK');
});
