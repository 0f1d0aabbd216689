import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 13,
    paddingLeft: 20,
    paddingRight: 10,
    backgroundColor: color('list.item.background'),
  },
  textContainer: { flexShrink: 1 },
  label: { fontFamily: ThemeConst.fontFamilyTitle, fontSize: 14, color: color('card.title') },
  subtitle: { fontSize: 14, color: color('card.subtitle') },
  badges: {
    flexGrow: 1,
    flexBasis: 50,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 6,
  },
  badge: { color: color('badge.background') },
  trailingIcon: { width: 20, alignItems: 'center' },
  disclosureIcon: { color: color('list.item.icon') },
  version: { margin: 16, fontSize: 12, color: ThemeConst.TEXT_COLOR_NOTE ?? color('textInfo') },
}));
