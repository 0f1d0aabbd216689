import { accountMenu } from '@/core/account-menu';
import { translationsEnHk } from './en-hk';
import { translationsZhCn } from './zh-cn';
import { translationsZhHk } from './zh-hk';
import { translationsZhTw } from './zh-tw';

type Tree = { [name: string]: Tree | string };

const english = texts(translationsEnHk);
const chinese = [
  ['zh-CN', translationsZhCn],
  ['zh-HK', translationsZhHk],
  ['zh-TW', translationsZhTw],
] as const;
const tables = [['en-HK', translationsEnHk] as const, ...chinese];

// These texts say more in some languages than in others, so they take values of their own.
const ownPlaceholders = [
  'screens.register.policy',
  'screens.account.accountHeader.loyaltyPoints.default.html',
  'screens.couponDetail.modalDialog.redeemCoupon.text',
];

function texts(tree: Tree, path = ''): Map<string, unknown> {
  return new Map(
    Object.entries(tree).flatMap(([name, value]): [string, unknown][] =>
      value && typeof value === 'object' && Object.keys(value).length > 0
        ? [...texts(value, `${path}${name}.`)]
        : [[path + name, value]],
    ),
  );
}

const placeholders = (text: unknown) => [...new Set(String(text).match(/{{.*?}}|%[sd]/g))].sort().join(' ');

/** The first tag that is unknown, left open or closed out of turn, or nothing. */
function brokenTag(text: string) {
  const open: string[] = [];
  for (const [tag, slash, name = ''] of text.matchAll(/<(\/?)([\w-]*)[^>]*>?/g)) {
    if (!/^(p|br|b|em|u|a|ul|ol|li|h5|img|rounded|points)$/.test(name) || !tag.endsWith('>')) return tag;
    if (slash && open.pop() !== name) return tag;
    if (!slash && name !== 'br' && name !== 'img') open.push(name);
  }
  return open[0];
}

test.each(chinese)('%s has the keys and placeholders of the English table', (_, table) => {
  const own = texts(table);
  expect([...own.keys()].sort()).toEqual([...english.keys()].sort());
  const different = [...own].filter(
    ([key, text]) => !ownPlaceholders.includes(key) && placeholders(text) !== placeholders(english.get(key)),
  );
  expect(different).toEqual([]);
});

test.each(tables)('%s holds well-formed texts', (_, table) => {
  const all = [...texts(table)];
  expect(all.filter(([, text]) => typeof text !== 'string')).toEqual([]);
  expect(all.filter(([, text]) => /{{(?!\w+}})|(?<!{{\w+)}}/.test(String(text)))).toEqual([]);
  expect(all.filter(([, text]) => brokenTag(String(text)))).toEqual([]);
  // Other brands use these texts too.
  expect(all.filter(([, text]) => /lanvoy/i.test(String(text)))).toEqual([]);

  const keys = new Set(all.map(([key]) => key));
  const plurals = [...keys]
    .filter((key) => key.endsWith('.other'))
    .map((key) => key.slice(0, -'other'.length));
  expect(plurals.filter((group) => !keys.has(`${group}zero`) || !keys.has(`${group}one`))).toEqual([]);

  const { arraySplitChar, months, monthsShort, ...moment } = table.ui.moment;
  expect([months, monthsShort].map((names) => names.split(arraySplitChar).length)).toEqual([12, 12]);
  const weekdays = [moment.weekdays, moment.weekdaysShort, moment.weekdaysMin];
  expect(weekdays.map((names) => names.split(arraySplitChar).length)).toEqual([7, 7, 7]);
});

test.each(tables)('%s names every row of the account menu', (_, table) => {
  const all = texts(table);
  const names = accountMenu.items.map(({ name }) => name).filter((name) => name !== 'moreMenu');
  expect(names.filter((name) => !all.get(`screens.account.list.${name}.label`))).toEqual([]);
});
