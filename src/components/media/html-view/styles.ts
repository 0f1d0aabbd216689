import { color, createStyleFactory, ThemeConst } from '@/theme';

/** The default styles by tag name, and the styles of images and iframes. */
export default createStyleFactory(() => {
  const paragraph = {
    fontFamily: ThemeConst.fontFamilyNormal,
    fontSize: 14,
    color: color('text'),
    marginBottom: 20,
  };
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
  const cell = { ...paragraph, flex: 1 };
  const bold = { fontWeight: 'bold' } as const;
  const italic = { fontStyle: 'italic' } as const;
  const lineThrough = { textDecorationLine: 'line-through' } as const;
  const underline = { textDecorationLine: 'underline' } as const;
  return {
    h1: createHeadingStyle(28, 32),
    h2: createHeadingStyle(24, 28),
    h3: createHeadingStyle(22, 26),
    h4: createHeadingStyle(18, 22),
    h5: createHeadingStyle(16, 20),
    h6: createHeadingStyle(14, 18),
    p: paragraph,
    ul: { paddingLeft: 14, marginBottom: 20 },
    ol: { paddingLeft: 14, marginBottom: 20 },
    li: { ...paragraph, marginBottom: 0 },
    tr: { display: 'flex', flexDirection: 'row', justifyContent: 'space-around', width: '100%' },
    td: cell,
    th: { ...cell, ...bold },
    a: { ...paragraph, color: color('textHighlight'), textDecorationLine: 'underline' },
    center: { textAlign: 'center' },
    hr: { height: 1, marginBottom: 20, backgroundColor: color('line') },
    b: bold,
    strong: bold,
    i: italic,
    em: italic,
    u: underline,
    ins: underline,
    s: lineThrough,
    strike: lineThrough,
    del: lineThrough,
    frame: { width: '100%', aspectRatio: 16 / 9, marginBottom: 20 },
    imageBox: { alignItems: 'center' },
    image: { maxWidth: '100%', borderRadius: 4 },
    unmeasured: { position: 'absolute', width: 1, height: 1, opacity: 0 },
  };
});
