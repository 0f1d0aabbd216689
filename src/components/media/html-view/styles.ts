/*
 * Builds the style table for rendered HTML. Small objects for paragraphs, headings, cells and text
 * decoration are made first and then shared or spread into the entries, so a change to
 * `paragraphStyle` also reaches list items, cells and links. `color` is called inside the
 * callback, so the colours are looked up when it runs.
 */
import { color, createStyleFactory, ThemeConst } from '@/theme';

/** The default styles by tag name, and the styles of images and iframes. */
export default createStyleFactory(() => {
  const paragraphStyle = {
    fontFamily: ThemeConst.fontFamilyNormal,
    fontSize: 14,
    color: color('text'),
    marginBottom: 20,
  };
  // Sizes come in pairs of font size and line height, the line always 4 higher: `h1` is 28 on 32.
  const createHeadingStyle = (fontSize: number, lineHeight: number) =>
    ({
      fontFamily: ThemeConst.fontFamilyTitle,
      fontSize,
      lineHeight,
      fontWeight: 'bold',
      letterSpacing: 0.16,
      color: color('text'),
      marginBottom: 20,
    }) as const;
  // `flex: 1` gives the cells of a row equal shares of its width.
  const cellStyle = { ...paragraphStyle, flex: 1 };
  // `as const` keeps the literal type `'bold'`; a plain `string` would not fit the type of
  // `fontWeight`.
  const boldStyle = { fontWeight: 'bold' } as const;
  const italicStyle = { fontStyle: 'italic' } as const;
  const lineThroughStyle = { textDecorationLine: 'line-through' } as const;
  const underlineStyle = { textDecorationLine: 'underline' } as const;
  // Overrides have to follow the spread, as in `li`, where `marginBottom: 0` replaces the
  // paragraph's 20. `frame` gets its height from its width: 320 wide gives 180 high. `unmeasured`
  // is transparent and out of the flow, so it moves nothing around it.
  return {
    h1: createHeadingStyle(28, 32),
    h2: createHeadingStyle(24, 28),
    h3: createHeadingStyle(22, 26),
    h4: createHeadingStyle(18, 22),
    h5: createHeadingStyle(16, 20),
    h6: createHeadingStyle(14, 18),
    p: paragraphStyle,
    ul: { paddingLeft: 14, marginBottom: 20 },
    ol: { paddingLeft: 14, marginBottom: 20 },
    li: { ...paragraphStyle, marginBottom: 0 },
    tr: { display: 'flex', flexDirection: 'row', justifyContent: 'space-around', width: '100%' },
    td: cellStyle,
    th: { ...cellStyle, ...boldStyle },
    a: { ...paragraphStyle, color: color('textHighlight'), textDecorationLine: 'underline' },
    center: { textAlign: 'center' },
    hr: { height: 1, marginBottom: 20, backgroundColor: color('line') },
    b: boldStyle,
    strong: boldStyle,
    i: italicStyle,
    em: italicStyle,
    u: underlineStyle,
    ins: underlineStyle,
    s: lineThroughStyle,
    strike: lineThroughStyle,
    del: lineThroughStyle,
    frame: { width: '100%', aspectRatio: 16 / 9, marginBottom: 20 },
    imageBox: { alignItems: 'center' },
    image: { maxWidth: '100%', borderRadius: 4 },
    unmeasured: { position: 'absolute', width: 1, height: 1, opacity: 0 },
  };
});
