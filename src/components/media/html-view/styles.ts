import { color, createStyleFactory, ThemeConst } from '@/theme';

/** The default styles by tag name, and those of pictures and frames. */
export default createStyleFactory(() => {
  const body = {
    fontFamily: ThemeConst.fontFamilyNormal,
    fontSize: 14,
    color: color('text'),
    marginBottom: 20,
  };
  const heading = (fontSize: number, lineHeight: number) =>
    ({
      fontFamily: ThemeConst.fontFamilyTitle,
      fontSize,
      lineHeight,
      fontWeight: 'bold',
      letterSpacing: 0.16,
      color: color('text'),
      marginBottom: 20,
    }) as const;
  const cell = { ...body, flex: 1 };
  const bold = { fontWeight: 'bold' } as const;
  const italic = { fontStyle: 'italic' } as const;
  const struck = { textDecorationLine: 'line-through' } as const;
  const underlined = { textDecorationLine: 'underline' } as const;
  return {
    h1: heading(28, 32),
    h2: heading(24, 28),
    h3: heading(22, 26),
    h4: heading(18, 22),
    h5: heading(16, 20),
    h6: heading(14, 18),
    p: body,
    ul: { paddingLeft: 14, marginBottom: 20 },
    ol: { paddingLeft: 14, marginBottom: 20 },
    li: { ...body, marginBottom: 0 },
    tr: { display: 'flex', flexDirection: 'row', justifyContent: 'space-around', width: '100%' },
    td: cell,
    th: { ...cell, ...bold },
    a: { ...body, color: color('textHighlight'), textDecorationLine: 'underline' },
    center: { textAlign: 'center' },
    hr: { height: 1, marginBottom: 20, backgroundColor: color('line') },
    b: bold,
    strong: bold,
    i: italic,
    em: italic,
    u: underlined,
    ins: underlined,
    s: struck,
    strike: struck,
    del: struck,
    frame: { width: '100%', aspectRatio: 16 / 9, marginBottom: 20 },
    imageBox: { alignItems: 'center' },
    image: { maxWidth: '100%', borderRadius: 4 },
    unmeasured: { position: 'absolute', width: 1, height: 1, opacity: 0 },
  };
});
