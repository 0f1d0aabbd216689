/*
 * Checks that the translation tables of the languages agree with each other and with the places
 * where languages are listed. LOCALE_FILES supplies the locales and folders, and each table is
 * loaded once at module level, before the parameterised tests run over them. Most checks first
 * pass a table through flattenTable, so that nested groups become dotted keys that can be
 * compared, filtered and shown in a failure. English is the reference for keys and placeholders
 * and is left out of that comparison only. The tests collect offending entries and expect an empty
 * list, so one failure shows them together.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { defaultAccountMenu } from '@/core/account-menu';
import { LOCALE_FILES } from '@/core/locale-codes';
import { iosLanguages } from '../../plugins/permissions';
import { locales as shopServerLocales } from '../../shop-server/wire/shop-request';
import { type Translations, translationsEnHk } from './en-hk';
import { requireLocaleFile } from './tables';
import { requireLocaleFile as importLocaleFile } from './tables.web';

/**
 * Leaves are strings according to this type, but flattenTable returns them as unknown, because a
 * loaded table may still hold something else and a test below checks for that.
 */
type TranslationTree = { [name: string]: TranslationTree | string };

const englishTexts = flattenTable(translationsEnHk);
/**
 * Takes the first export of a folder whatever its name is, so the table has to come first among
 * the folder's exports. The resulting pairs are the arguments of test.each, where the locale fills
 * the %s of the test name.
 */
const allTables = Object.entries(LOCALE_FILES).map(([locale, folder]): [string, Translations] => [
  locale,
  // Load the folder itself, because tables.ts may lack a new language.
  Object.values<Translations>(require(`./${folder}`))[0]!,
]);
/**
 * Finds English by object identity, which works because require and import return the same module
 * instance.
 */
const translatedTables = allTables.filter(([, table]) => table !== translationsEnHk);

// The placeholders of these texts may differ between languages.
const keysWithDifferentPlaceholders = [
  'screens.register.policy',
  'screens.account.accountHeader.loyaltyPoints.default.html',
  'screens.couponDetail.modalDialog.redeemCoupon.text',
];

/**
 * Calls itself for each non-empty group and extends the path by the name and a dot: { cart: {
 * title: 'A' } } becomes the single entry 'cart.title' with 'A'. Null, numbers and empty groups
 * are kept as leaves instead of vanishing, so that the check for string values can report them.
 */
function flattenTable(tree: TranslationTree, path = ''): Map<string, unknown> {
  // flatMap removes one array level, so a leaf is wrapped twice to remain a pair of key and value.
  return new Map(
    Object.entries(tree).flatMap(([name, value]): [string, unknown][] =>
      value && typeof value === 'object' && Object.keys(value).length > 0
        ? [...flattenTable(value, `${path}${name}.`)]
        : [[path + name, value]],
    ),
  );
}

/**
 * Reduces a text to its distinct placeholders in sorted order, because translations may reorder or
 * repeat them: '{{total}} / {{count}} / {{total}}' gives '{{count}} {{total}}'. Without
 * placeholders, match returns null, the set is empty and the result is an empty string.
 */
const getPlaceholders = (text: unknown) =>
  [...new Set(String(text).match(/{{.*?}}|%[sd]/g))].sort().join(' ');

/** Returns the first tag that is not allowed, not closed or closed in the wrong order. */
function findBrokenTag(text: string) {
  // Names of the tags that are open at the current position, innermost last.
  const openTags: string[] = [];
  // The closing bracket is optional in the pattern, so that a stray '<' or an unfinished tag is
  // matched too and can be reported. In 'a < b' the match is '< b' with an empty name.
  for (const [tag, slash, name = ''] of text.matchAll(/<(\/?)([\w-]*)[^>]*>?/g)) {
    // Names are compared in lower case only, and an empty name fails as well. Attributes are not
    // checked.
    if (!/^(p|br|b|em|u|a|ul|ol|li|h5|img|rounded|points)$/.test(name) || !tag.endsWith('>')) return tag;
    // A closing tag must match the innermost open one. For '<b><em></b>' the pop yields 'em', so
    // '</b>' is returned. With nothing open, pop yields undefined and the closing tag is returned
    // too.
    if (slash && openTags.pop() !== name) return tag;
    // br and img have no closing tag, so pushing them would report them as unclosed.
    if (!slash && name !== 'br' && name !== 'img') openTags.push(name);
  }
  // A tag left open is returned by its bare name, the outermost first. The result is undefined if
  // the text is well-formed, and the caller relies on that being falsy.
  return openTags[0];
}

test('lists every folder with translations in LOCALE_FILES', () => {
  // The entry types are needed to skip the loose files beside the language folders.
  const entries = readdirSync(__dirname, { withFileTypes: true });
  const folders = entries.filter((entry) => entry.isDirectory()).map(({ name }) => name);
  // Sorted on both sides because the order carries no meaning. Two locales that share a folder
  // fail as well, since the folder exists only once on disk.
  expect(Object.values(LOCALE_FILES).sort()).toEqual(folders.sort());
});

test.each(allTables)('includes %s wherever languages are listed', async (locale, table) => {
  const folder = LOCALE_FILES[locale]!;
  // Reading the English lists is enough here, because the comparison of keys below requires the
  // same entries in the other languages.
  const { availableLocales, availableLocalesShort } = translationsEnHk.helpers;
  const { profileEdit, register } = translationsEnHk.screens;
  // Looks for the locale between backticks, so a mention in plain prose does not count.
  const isListedIn = (page: string) =>
    readFileSync(join(__dirname, '../../docs', page), 'utf8').includes(`\`${locale}\``);
  // The names tell a maintainer which place to edit when a language is missing. Both loaders must
  // return the very same table object, so the empty table of their default case fails. The web
  // loader returns a promise and has to be awaited before the comparison.
  const results = {
    'src/locales/tables.ts': requireLocaleFile(folder) === table,
    'src/locales/tables.web.ts': (await importLocaleFile(folder)) === table,
    'availableLocales in src/locales/en-hk/helpers.ts': locale in availableLocales,
    'availableLocalesShort in src/locales/en-hk/helpers.ts': locale in availableLocalesShort,
    'profileEdit.formField.locale.options in src/locales/en-hk/screens.ts':
      locale in profileEdit.formField.locale.options,
    'register.formField.locale.options in src/locales/en-hk/screens.ts':
      locale in register.formField.locale.options,
    'iosLanguages in plugins/permissions.ts': locale in iosLanguages,
    'locales in shop-server/wire/shop-request.ts': shopServerLocales.includes(locale),
    'docs/settings.md': isListedIn('settings.md'),
    'docs/release.md': isListedIn('release.md'),
  };
  // Keeps the names of the failed places: a listed one maps to an empty array, which flatMap
  // drops. Comparing the names at the end reports every gap in one run instead of stopping at the
  // first.
  const incompleteLists = Object.entries(results).flatMap(([list, isListed]) => (isListed ? [] : list));
  expect(incompleteLists).toEqual([]);
});

test.each(translatedTables)('has the same keys and placeholders in %s as in English', (_, table) => {
  const localTexts = flattenTable(table);
  // Missing and surplus keys both fail, while the order of keys within a table is free. This must
  // come before the placeholder check, which looks up the English text by the same key.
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
  // Comes first because the checks below convert with String, which would turn a null or a number
  // into an acceptable text.
  expect(texts.filter(([, text]) => typeof text !== 'string')).toEqual([]);
  // Finds '{{' that does not start a complete placeholder and '}}' that does not end one.
  // '{{count}}' passes, while '{{count}', 'count}}' and '{{ count }}' are reported, the last
  // because only word characters may stand between the braces.
  expect(texts.filter(([, text]) => /{{(?!\w+}})|(?<!{{\w+)}}/.test(String(text)))).toEqual([]);
  expect(texts.filter(([, text]) => findBrokenTag(String(text)))).toEqual([]);
  // Other brands share these translations, so they must not contain this brand's name.
  expect(texts.filter(([, text]) => /lanvoy/i.test(String(text)))).toEqual([]);

  const keys = new Set(texts.map(([key]) => key));
  // A key that ends in '.other' marks a plural group. Only 'other' is cut off and the dot stays,
  // so 'screens.cart.subtotalWithQty.other' leaves a prefix to which 'zero' and 'one' can be
  // appended directly.
  const pluralPrefixes = [...keys]
    .filter((key) => key.endsWith('.other'))
    .map((key) => key.slice(0, -'other'.length));
  // Languages without plural forms must still repeat their text for all three. It also means that
  // 'other' cannot name an ordinary label unless 'zero' and 'one' stand beside it. A group that
  // has only 'zero' is not affected.
  expect(pluralPrefixes.filter((prefix) => !keys.has(`${prefix}zero`) || !keys.has(`${prefix}one`))).toEqual(
    [],
  );

  // These lists are stored as single texts joined by the table's own separator. The remaining
  // entries, among them the weekday names, are gathered in moment.
  const { arraySplitChar, months, monthsShort, ...moment } = table.ui.moment;
  // A separator at the end would add an empty thirteenth name, so it fails just like a missing
  // month.
  expect([months, monthsShort].map((names) => names.split(arraySplitChar).length)).toEqual([12, 12]);
  const weekdays = [moment.weekdays, moment.weekdaysShort, moment.weekdaysMin];
  expect(weekdays.map((names) => names.split(arraySplitChar).length)).toEqual([7, 7, 7]);
});

test.each(allTables)('has a label for every account menu row in %s', (_, table) => {
  const texts = flattenTable(table);
  // moreMenu is exempt and needs no label under screens.account.list.
  const rowNames = defaultAccountMenu.items.map(({ name }) => name).filter((name) => name !== 'moreMenu');
  // Testing for a falsy value rejects an empty label as well as a missing one. A new row in the
  // default menu therefore needs a label in every table before this passes.
  expect(rowNames.filter((name) => !texts.get(`screens.account.list.${name}.label`))).toEqual([]);
});
