import { color, ThemeConst } from './theme-const';

interface Font {
  /** The font file as a data URL. */
  data: string;
}

/**
 * The fonts for HTML pages. They are missing until the `html-fonts` module is imported. Only screens that
 * show HTML pages import this module, because it is large.
 */
export const htmlFonts: { LatoRegular?: Font; LatoBold?: Font } = {};

// Declare the weight of each font file, so that browsers don't make Lato Bold even bolder. The styles below
// need `font-weight: bold` for Chinese characters, which Lato doesn't contain.
const createFontFace = (family: string, weight: string, font?: Font) =>
  font ? `@font-face { font-family: '${family}'; font-weight: ${weight}; src: url('${font.data}'); }` : '';

/** Wraps HTML content in a complete page with the app's fonts and colours. */
export function getHtmlPage(body: string, extraStyles = ''): string {
  const gap = `${ThemeConst.newsFeedPadding}px`;
  return `<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
${createFontFace('lato', 'normal', htmlFonts.LatoRegular)}
${createFontFace('lato-bold', 'bold', htmlFonts.LatoBold)}
p, small, em, * { font-style: normal; font-weight: normal; }
body {
  font-family: 'lato', sans-serif;
  -webkit-font-smoothing: antialiased;
  -moz-osx-font-smoothing: grayscale;
  padding: 16px;
  font-size: 10px;
}
h1, h2, h3, h4, h5, h6, strong, b { font-family: 'lato-bold', sans-serif; font-weight: bold; }
img { max-width: 100%; }
h1, h2, h3, h4, h5, h6 { line-height: 1.5; color: ${color('text')}; }
h1 { font-size: 24px; }
h2 { font-size: 22px; }
h3 { font-size: 20px; }
h4, h5, h6 { font-size: 16px; }
p, li { font-size: 16px; line-height: 1.5; color: ${color('text')}; }
li { margin: 1em 0; }
a { color: ${color('primary')}; }
.lato, .lato * { font-family: 'lato', sans-serif; }
.lato-bold, .lato-bold * { font-family: 'lato-bold', sans-serif; font-weight: bold; }
.article-title { font-size: 17px; margin-bottom: ${gap}; }
.article-publish-date {
  color: ${color('textAux')};
  font-size: 16px;
  line-height: 1;
  margin-bottom: ${gap};
}
.video-wrapper { position: relative; width: 100%; aspect-ratio: 4/3; }
.video-wrapper iframe { position: absolute; top: 0; left: 0; bottom: 0; right: 0; border: none; }
${extraStyles}
</style>
<body>${body}</body>`;
}
