import { accountMenu } from '@/core/account-menu';
import { translationsEnHk } from './en-hk';
import { translationsZhCn } from './zh-cn';
import { translationsZhHk } from './zh-hk';
import { translationsZhTw } from './zh-tw';

type Tree = { [name: string]: Tree | string };

const englishTexts = flattenTable(translationsEnHk);
const chineseTables = [
  ['zh-CN', translationsZhCn],
  ['zh-HK', translationsZhHk],
  ['zh-TW', translationsZhTw],
] as const;
const tables = [['en-HK', translationsEnHk] as const, ...chineseTables];

// The placeholders of these texts may differ between languages.
const keysWithOwnPlaceholders = [
  'screens.register.policy',
  'screens.account.accountHeader.loyaltyPoints.default.html',
  'screens.couponDetail.modalDialog.redeemCoupon.text',
];

function flattenTable(tree: Tree, path = ''): Map<string, unknown> {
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

test.each(chineseTables)('uses the same keys and placeholders as the English table in %s', (_, table) => {
  const localTexts = flattenTable(table);
  expect([...localTexts.keys()].sort()).toEqual([...englishTexts.keys()].sort());
  const differentTexts = [...localTexts].filter(
    ([key, text]) =>
      !keysWithOwnPlaceholders.includes(key) &&
      getPlaceholders(text) !== getPlaceholders(englishTexts.get(key)),
  );
  expect(differentTexts).toEqual([]);
});

test.each(tables)('contains only well-formed texts in %s', (_, table) => {
  const texts = [...flattenTable(table)];
  expect(texts.filter(([, text]) => typeof text !== 'string')).toEqual([]);
  expect(texts.filter(([, text]) => /{{(?!\w+}})|(?<!{{\w+)}}/.test(String(text)))).toEqual([]);
  expect(texts.filter(([, text]) => findBrokenTag(String(text)))).toEqual([]);
  // Other brands use the same texts, so they must not contain the name of this brand.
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

test.each(tables)('has a label for every row of the account menu in %s', (_, table) => {
  const texts = flattenTable(table);
  const rowNames = accountMenu.items.map(({ name }) => name).filter((name) => name !== 'moreMenu');
  expect(rowNames.filter((name) => !texts.get(`screens.account.list.${name}.label`))).toEqual([]);
});
