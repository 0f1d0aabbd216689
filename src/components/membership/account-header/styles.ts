import { color, createStyleFactory, ThemeConst } from '@/theme';

type Margins = { marginTop?: number | string; marginBottom?: number | string };

export const accountHeaderStyles = createStyleFactory(({ marginTop, marginBottom }: Margins = {}) => {
  const backgroundStyle = { backgroundColor: color('list.item.background') };
  const smallTextStyle = { fontSize: 12, color: color('card.subtitle') };
  const titleStyle = {
    fontFamily: ThemeConst.fontFamilyTitle,
    fontWeight: 'bold',
    color: color('card.title'),
  } as const;
  return {
    guestRow: { ...backgroundStyle, flexDirection: 'row', alignItems: 'center', padding: 16 },
    avatar: { marginRight: 20, color: color('avatar.icon') },
    guestText: { ...titleStyle, flex: 1, marginRight: 16, fontSize: 16 },
    disclosureIcon: { marginLeft: 9, color: color('list.item.icon') },
    container: {
      ...backgroundStyle,
      marginTop: Number(marginTop) || 0,
      marginBottom: Number(marginBottom) || 0,
    },
    row: { paddingHorizontal: 20, paddingBottom: 14 },
    smallText: smallTextStyle,
    paragraph: { ...smallTextStyle, marginBottom: 5 },
    amount: { ...titleStyle, fontSize: 14 },
    link: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
    linkText: { flexShrink: 1, fontSize: 14, textAlign: 'right', color: color('card.title') },
  };
});
