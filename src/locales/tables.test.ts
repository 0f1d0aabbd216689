import { defaultAccountMenu } from '@/core/account-menu';
import { translationsEnHk } from './en-hk';
import { translationsZhCn } from './zh-cn';
import { translationsZhHk } from './zh-hk';
import { translationsZhTw } from './zh-tw';

type TranslationTree = { [name: string]: TranslationTree | string };

const englishTexts = flattenTable(translationsEnHk);
const chineseTables = [
  ['zh-CN', translationsZhCn],
  ['zh-HK', translationsZhHk],
  ['zh-TW', translationsZhTw],
] as const;
const allTables = [['en-HK', translationsEnHk] as const, ...chineseTables];

// The placeholders of these texts may differ between languages.
const keysWithDifferentPlaceholders = [
  'screens.register.policy',
  'screens.account.accountHeader.loyaltyPoints.default.html',
  'screens.couponDetail.modalDialog.redeemCoupon.text',
];

function flattenTable(tree: TranslationTree, path = ''): Map<string, unknown> {
  return new Map(
    Object.entries(tree).flatMap(([name, value]): [string, unknown][] =>
      value && typeof value === 'object' && Object.keys(value).length > 0
        ? [...flattenTable(value, `${path}${name}.`)]
        : [[path + name, value]],
    ),
  );
}

const getPlaceholders = (text: unknown) =>
  [...new Set(String(text).match(/{{.*?}}|%[sd]/g))].sort().join(' ');

/** Returns the first tag that is not allowed, not closed or closed in the wrong order. */
function findBrokenTag(text: string) {
  const openTags: string[] = [];
  for (const [tag, slash, name = ''] of text.matchAll(/<(\/?)([\w-]*)[^>]*>?/g)) {
    if (!/^(p|br|b|em|u|a|ul|ol|li|h5|img|rounded|points)$/.test(name) || !tag.endsWith('>')) return tag;
    if (slash && openTags.pop() !== name) return tag;
    if (!slash && name !== 'br' && name !== 'img') openTags.push(name);
  }
  return openTags[0];
}

test.each(chineseTables)('has the same keys and placeholders in %s as in English', (_, table) => {
  const localTexts = flattenTable(table);
  expect([...localTexts.keys()].sort()).toEqual([...englishTexts.keys()].sort());
  const differentTexts = [...localTexts].filter(
    ([key, text]) =>
      !keysWithDifferentPlaceholders.includes(key) &&
      getPlaceholders(text) !== getPlaceholders(englishTexts.get(key)),
  );
  expect(differentTexts).toEqual([]);
});

test.each(allTables)('contains only well-formed translations in %s', (_, table) => {
  const texts = [...flattenTable(table)];
  expect(texts.filter(([, text]) => typeof text !== 'string')).toEqual([]);
  expect(texts.filter(([, text]) => /{{(?!\w+}})|(?<!{{\w+)}}/.test(String(text)))).toEqual([]);
  expect(texts.filter(([, text]) => findBrokenTag(String(text)))).toEqual([]);
  // Other brands share these translations, so they must not contain this brand's name.
  expect(texts.filter(([, text]) => /lanvoy/i.test(String(text)))).toEqual([]);

  const keys = new Set(texts.map(([key]) => key));
  const pluralPrefixes = [...keys]
    .filter((key) => key.endsWith('.other'))
    .map((key) => key.slice(0, -'other'.length));
  expect(pluralPrefixes.filter((prefix) => !keys.has(`${prefix}zero`) || !keys.has(`${prefix}one`))).toEqual(
    [],
  );

  const { arraySplitChar, months, monthsShort, ...moment } = table.ui.moment;
  expect([months, monthsShort].map((names) => names.split(arraySplitChar).length)).toEqual([12, 12]);
  const weekdays = [moment.weekdays, moment.weekdaysShort, moment.weekdaysMin];
  expect(weekdays.map((names) => names.split(arraySplitChar).length)).toEqual([7, 7, 7]);
});

test.each(allTables)('has a label for every account menu row in %s', (_, table) => {
  const texts = flattenTable(table);
  const rowNames = defaultAccountMenu.items.map(({ name }) => name).filter((name) => name !== 'moreMenu');
  expect(rowNames.filter((name) => !texts.get(`screens.account.list.${name}.label`))).toEqual([]);
});
