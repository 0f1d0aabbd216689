/*
 * Tests the theme from colour conversion up to re-rendering. Most tests call `setThemeConst` and
 * then read the result through `color`, `findColor` or a style function. They share the global
 * `ThemeConst`, the base palette and a mocked locale, so a hook after each test resets the locale
 * and the base colours. The contrast tests compare pairs of text and background colours and expect
 * an empty list of unreadable pairs, so a failure shows which pairs are wrong.
 */
import { act, render, screen } from '@testing-library/react-native';
import { memo } from 'react';
import { Text } from 'react-native';
import { Locale } from '@/core/locale';
import { addAlpha, getBgColor, getContrast, getContrastColor } from './color-functions';
import {
  color,
  createStyleFactory,
  createStyleSheet,
  findColor,
  getColorScheme,
  getStyleProperty,
  hexToHsl,
  hexToRgba,
  hsla,
  membershipGradientColors,
  ratioToDecimal,
  setThemeConst,
  ThemeConst,
  ThemeRoot,
} from './index';
import { getLayout, getUi } from './theme-colors';

// Jest moves this call above the imports, so the factory creates its mock function itself and uses
// no variables from outside.
jest.mock('@/core/locale', () => {
  const currentLocale = jest.fn(() => 'en-HK');
  // `onChange` must return a function, because `ThemeRoot` returns it from its effect as the
  // cleanup.
  return { Locale: { currentLocale, onChange: () => () => {} } };
});
const mockLocale = (locale: string) => jest.mocked(Locale.currentLocale).mockReturnValue(locale as never);

// `mockReturnValue` stays in force until it is replaced, so a Chinese locale would otherwise leak
// into the next test.
afterEach(() => {
  mockLocale('en-HK');
  // `buildColors` writes base overrides into `basePalette`, where they outlast later calls.
  // Leaving `primary` out here would therefore keep the previous test's colour.
  setThemeConst({ colors: { base: { primary: '#fecf0a', white: '#ffffff' } } });
});

/**
 * Lists the dotted path of each leaf, so `{ button: { filled: { text: '#fff' } } }` gives
 * `['button.filled.text']`. An undefined value also counts as a leaf, which lets the tests detect
 * a colour without a default.
 */
function getLeafPaths(tree: object, path = ''): string[] {
  return Object.entries(tree).flatMap(([key, value]) =>
    typeof value === 'object' ? getLeafPaths(value, `${path}${key}.`) : [`${path}${key}`],
  );
}

test('converts colours between hex, HSL and RGBA', () => {
  expect(hexToHsl('#d0021b')).toEqual({ h: 353, s: 98.1, l: 41.2 });
  expect(hexToHsl('#9b9b9b')).toEqual({ h: 0, s: 0, l: 60.8 });
  expect(hexToHsl('#f80')).toEqual(hexToHsl('#ff8800'));
  for (const invalidColor of ['', 'red', '#12345g', null, undefined])
    expect(hexToHsl(invalidColor)).toEqual({ h: 0, s: 0, l: 0 });
  // Values above the range are clamped and not wrapped around: a hue of 400 becomes 360, not 40.
  expect(hsla(400, 120, 50)).toBe('hsla(360,100%,50%,1)');
  expect(hexToRgba('#fff', 0.5)).toBe('rgba(255,255,255,0.5)');
  expect(hexToRgba()).toBe('rgba(0,0,0,1)');
  expect(['', '#fff', '#000000', '#FECF0A'].map(getColorScheme)).toEqual(['light', 'light', 'dark', 'light']);
  // The long decimals are compared as exact strings, so rounding or reordering the arithmetic
  // would fail here.
  expect(membershipGradientColors('#fecf0a')).toEqual([
    'hsla(48,99.2%,37.814%,1)',
    'hsla(48,79.36000000000001%,55.944%,1)',
  ]);
  expect(membershipGradientColors(null)).toEqual(membershipGradientColors('#000000'));
  // The lightness moves towards white: 100 − (100 − 0) × 0.1 = 90. The result is opaque.
  expect(getBgColor('#000000', 0.1)).toBe('hsla(0,0%,90%,1)');
  // A colour name or a missing colour gives 'black', so `getUi` treats such a background as light.
  const backgrounds = ['#123', '#101014ff', '#ffffff', 'white', undefined];
  expect(backgrounds.map(getContrastColor)).toEqual(['white', 'white', 'black', 'black', 'black']);
  // Short hex is expanded before the alpha is added. A colour that already has an alpha, or isn't
  // hex, stays unchanged.
  const translucent = ['#fff', '#11223344', 'white'].map((hex) => addAlpha(hex, '88'));
  expect(translucent).toEqual(['#ffffff88', '#11223344', 'white']);
});

test('has a default value for every colour', () => {
  // Don't count the 34 layout colours, which `getUi` also returns.
  const groupCount = Object.keys(getUi(getLayout())).length - 34;
  const paths = getLeafPaths(getUi(getLayout()));
  // Adding or removing a colour in `getUi` changes these totals, so update them together.
  expect([groupCount, paths.length - 34]).toEqual([43, 268]);
  // The paths come from a fresh `getUi` result, but `findColor` reads `ThemeConst`, so this also
  // checks that each colour survives the merges. Comparing the path along with the value names the
  // colour in a failure.
  for (const path of paths)
    expect([path, findColor(path)]).toEqual([path, expect.stringMatching(/^(#|hsla)/)]);
  for (const path of getLeafPaths(ThemeConst.colors))
    expect([path, typeof findColor(path)]).toEqual([path, 'string']);
  // The default primary colour has a lightness of 51.8, so its tint has 100 − 48.2 × 0.1 = 95.18.
  expect(ThemeConst.colors.customLabel).toMatchObject({
    default: { background: 'hsla(48,99.2%,95.18%,1)' },
    a: { background: 'hsla(110,67.1%,92.98%,1)' },
    c: { background: 'hsla(353,98.1%,94.12%,1)' },
    d: { background: 'hsla(28,81.1%,96.47%,1)' },
  });
  expect(color('carousel.dot')).toBe('#ffffff27');
  expect(color('toast.error.background')).toBe('#d0021bdd');
});

test('uses text colours that contrast with their backgrounds in a dark theme', () => {
  const darkColors = { background: '#101014', text: '#f2f2f2', textInverse: '#101014', textInfo: '#b8b8c0' };
  // The dark colours are spread over a finished light layout, so `getLayout` doesn't derive other
  // colours from them.
  const ui = getUi({ ...getLayout(), ...darkColors, danger: '#ff7070' });
  const pairs = [
    ui.toast.default,
    ui.toast.warning,
    ui.card.label.success,
    ui.customLabel.c,
    { background: ui.camera.overlay, text: ui.camera.text },
    { background: ui.background, text: ui.shipmentProgressBar.done.label },
  ];
  // If both colours need the same contrast colour, both are light or both are dark.
  const unreadable = pairs.filter(
    ({ background, text }) => getContrastColor(background) === getContrastColor(text),
  );
  expect(unreadable).toEqual([]);
});

// The third row has no text colour, so its text must come from the layout that is built for the
// dark background.
test.each([
  ['#15161a', '#f4f4f4', '#c8a96a'],
  ['#2b2b30', '#ffffff', '#fecf0a'],
  ['#101014', undefined, '#5b2a86'],
])(
  'keeps text readable on the dark background %s with the text colour %s and the accent colour %s',
  (background, text, primary) => {
    setThemeConst({ colors: { base: { primary }, layout: { background, ...(text && { text }) } } });
    // Each line lists text paths, then ` | `, then the background they share. 'text textAux |
    // list.background' becomes two pairs with the same background.
    const pairs = [
      'text textAux textInfo textError textHighlight productPrice.discountPrice orderMethod.name input.error.text | background',
      'card.title card.subtitle card.content card.error | card.background',
      'list.sectionHeader.title list.sectionHeader.subtitle | list.sectionHeader.background',
      'list.sectionHeader.titleError | list.sectionHeader.backgroundError',
      'text textAux | list.background',
      'text | infoBlock.background',
      'text | list.item.unreadBackground',
      'dialog.info.title dialog.info.content | dialog.info.background',
      'dineInBanner.text.highlight | dineInBanner.background.highlight',
      'dineInPlaceOrderReminder.text | dineInPlaceOrderReminder.background',
      'customLabel.info.text | customLabel.info.background',
      'customLabel.a.text | customLabel.a.background',
      'customLabel.c.text | customLabel.c.background',
      'hrLine.text | background',
      'productAddons.requiredLabel.default.text | productAddons.requiredLabel.default.background',
      'button.filled.text | button.filled.background',
      'button.dark.text | button.dark.background',
      'badge.text | badge.background',
      'loginRegister.text | loginRegister.background',
      'loginRegister.loginButton.text | loginRegister.loginButton.background',
      'membershipCard.qrCode.color | membershipCard.qrCode.background',
    ].flatMap((line) => {
      const [textPaths = '', backgroundPath = ''] = line.split(' | ');
      return textPaths.split(' ').map((path) => [path, backgroundPath] as const);
    });
    // 4.5 is the minimum contrast ratio that WCAG AA sets for normal text. `getUi` uses the same
    // limit to choose its surface colour.
    const unreadable = pairs.filter(
      ([path, backgroundPath]) => getContrast(findColor(path), findColor(backgroundPath)) < 4.5,
    );
    expect(unreadable).toEqual([]);
    // Rebuilds the colours without the layout overrides. The primary colour stays in `basePalette`
    // until `afterEach` resets it.
    setThemeConst();
  },
);

test('applies a colour override to all colours that are derived from the overridden colour', () => {
  setThemeConst({ colors: { base: { primary: '#123456', black: '#000' } }, logo: 'logo.svg' });
  const recolouredPaths = [
    'iconActive',
    'textHighlight',
    'button.filled.background',
    'badge.background',
    'bottomTabNavigatorBadge',
    'orderNumber',
  ];
  for (const path of recolouredPaths) expect([path, findColor(path)]).toEqual([path, '#123456']);
  expect(color('camera.overlay')).toBe('#00000080');

  // This call has no base colours, yet `#123456` is still expected below, because the palette
  // keeps earlier base overrides.
  setThemeConst({
    colors: {
      ui: {
        button: { filled: { text: '#111111' } },
        card: { label: { success: { background: '#222222' } } },
      },
      elements: { addToCartButton: { disable: { text: '#333333' } } },
    },
    membershipCardLogo: { width: 120 },
  });
  expect(ThemeConst.colors.button.filled).toEqual({
    background: '#123456',
    border: '#123456',
    text: '#111111',
  });
  expect(color('couponStateLabelActiveBackground')).toBe('#222222');
  // The icon has its own fixed green, so overriding the success label doesn't affect it.
  expect(color('shipmentProgressBar.done.icon')).toBe('#116400');
  // The override was set on `addToCartButton.disable`, and `buildColors` copies it to the filled
  // button.
  expect(color('button.filledDisable.text')).toBe('#333333');
  // Constants that a call doesn't mention keep their value, but a constant that it does mention is
  // replaced whole, so the default height of the card logo is gone.
  expect(ThemeConst.logo).toBe('logo.svg');
  expect(ThemeConst.membershipCardLogo).toEqual({ width: 120 });
});

test('keeps all colours if the overrides are null or an empty list', () => {
  const previousColors = ThemeConst.colors;
  // Default values in destructuring only replace undefined, so null reaches the merge code and has
  // to be ignored there.
  setThemeConst({ colors: { base: null, layout: null, ui: [], elements: null } });
  expect(ThemeConst.colors).toEqual(previousColors);
});

test('returns undefined for colours that an invalid theme has removed', () => {
  // `JSON.parse` creates `__proto__` as an ordinary own key, as in a server response. In an object
  // literal, it would set the prototype instead.
  setThemeConst({ colors: JSON.parse('{"ui":{"button":null,"card":"#fff","__proto__":{"hacked":"yes"}}}') });
  expect(color('button.filled.text')).toBeUndefined();
  expect(color('couponStateLabelActiveText')).toBeUndefined();
  expect(color('card.title')).toBeUndefined();
  // Every object inherits `constructor`, so this only gives undefined because `findColor` looks at
  // own keys.
  expect(findColor('constructor.name')).toBeUndefined();
  expect(({} as Record<string, unknown>).hacked).toBeUndefined();
});

test('extends the base style sheet, but removes line heights if the app is in Chinese', () => {
  const base = createStyleSheet({ box: { flex: 1, padding: 10 }, title: { fontSize: 14, lineHeight: 20 } });
  expect(createStyleSheet({ box: { padding: 5 } }, base)).toEqual({
    box: { flex: 1, padding: 5 },
    title: { fontSize: 14, lineHeight: 20 },
  });
  // Extending a sheet must leave the base unchanged, because other sheets may extend it too.
  expect(base.box).toEqual({ flex: 1, padding: 10 });
  for (const locale of ['zh-HK', 'zh-CN', 'zh-TW']) {
    mockLocale(locale);
    // The base was created in English and still has its line height, so the removal must also
    // cover inherited styles. `toMatchObject` ignores extra properties, hence the second check.
    expect(createStyleSheet({}, base)).toMatchObject({ title: { fontSize: 14 } });
    expect(createStyleSheet({}, base)).not.toHaveProperty('title.lineHeight');
  }
});

test('caches style sheets until the theme or the locale changes', () => {
  const build = jest.fn(({ wide = false } = {}) => ({
    box: { width: wide ? 200 : 100, backgroundColor: color('primary') },
    title: { lineHeight: 20 },
  }));
  const styles = createStyleFactory(build);
  // The two argument objects are different but serialise to the same key, so the same sheet is
  // returned.
  expect(styles({ wide: true })).toBe(styles({ wide: true }));
  expect(styles().box.width).toBe(100);
  // One build for `{ wide: true }` and one for the call without arguments.
  expect(build).toHaveBeenCalledTimes(2);
  setThemeConst({ colors: { base: { primary: '#abcdef' } } });
  expect(styles().box.backgroundColor).toBe('#abcdef');
  // The mock sends no change event, so the rebuild depends on the locale being part of the cache
  // key.
  mockLocale('zh-HK');
  expect(styles().title).toEqual({});
});

const titleStyles = createStyleFactory(() => ({ title: { color: color('primary') } }));
const Title = memo(() => <Text style={titleStyles().title}>title</Text>);
/**
 * Neither component has props, so `memo` skips both when the root re-renders. Only the context
 * read inside `titleStyles` can update `Title`.
 */
const Row = memo(() => <Title />);

test('re-renders components when the theme changes, even inside memo', () => {
  render(
    <ThemeRoot>
      <Row />
    </ThemeRoot>,
  );
  act(() => setThemeConst({ colors: { base: { primary: '#abcdef' } } }));
  expect(screen.getByText('title')).toHaveStyle({ color: '#abcdef' });
  // This runs outside a render, where `use` throws. `subscribeToTheme` catches the error, so the
  // style is still returned.
  expect(titleStyles().title.color).toBe('#abcdef');
});

test('returns only the requested style properties that are set', () => {
  // Later entries win when the nested list is flattened, so the colour is blue. The padding of 0
  // is falsy and therefore counts as not set.
  const style = [{ color: 'red', padding: 0 }, null, [{ color: 'blue', fontSize: 12 }]];
  expect(getStyleProperty(style, 'color')).toBe('blue');
  expect(getStyleProperty(style, 'padding')).toBeNull();
  expect(getStyleProperty(style, ['padding', 'fontSize'])).toEqual({ fontSize: 12 });
  expect(getStyleProperty([], 'color')).toBeNull();
  expect(getStyleProperty(undefined)).toBeNull();
});

// Parts are truncated before the division, so '2.5:1' gives 2. '3:0' gives Infinity, '0:3' gives 0
// and 'a:b' gives NaN, and all three fall back to 1.
test.each([
  ['16:9', 16 / 9],
  ['2.5:1', 2],
  ['1:1', 1],
  ['16:9:1', 1],
  ['square', 1],
  ['', 1],
  ['3:0', 1],
  ['0:3', 1],
  ['a:b', 1],
  [null, 1],
])('converts the ratio %p to %p', (ratio, decimal) => expect(ratioToDecimal(ratio)).toBe(decimal));
