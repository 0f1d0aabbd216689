/*
 * Checks the order of styles in generated HTML pages and the late loading of their fonts.
 */
import { getHtmlPage } from './html-page';
import { setThemeConst } from './theme-const';

test("lets additional styles override the theme's styles", () => {
  setThemeConst({ newsFeedPadding: 12, colors: { ui: { textAux: '#123456' } } });
  const page = getHtmlPage('<h1 class="article-title">News</h1>', 'h1 { color: red; }');
  expect(page).toContain('margin-bottom: 12px');
  expect(page).toContain('color: #123456');
  // The extra styles must come last in the style block, because the later of two equally specific
  // CSS rules wins.
  expect(page).toMatch(
    /h1 \{ color: red; \}\s*<\/style>\s*<body><h1 class="article-title">News<\/h1><\/body>$/,
  );
  expect(page).not.toContain('undefined');
});

test("omits the brand's fonts until they have been loaded", () => {
  expect(getHtmlPage('')).not.toContain('@font-face');
  // Loaded here instead of with an import, which would run before the check above and fill
  // `htmlFonts` too early.
  require('./html-fonts');
  expect(
    getHtmlPage('').match(
      /@font-face \{ font-family: 'lato(-bold)?'; font-weight: \w+; src: url\('data:font/g,
    ),
  ).toHaveLength(2);
});
