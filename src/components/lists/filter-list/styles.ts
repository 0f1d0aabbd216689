/*
 * Styles a filter list's screen, rows and separators, with variants for pressed, disabled and
 * selected states. Colours are looked up by theme key inside the factory's callback, so they are
 * read when it runs.
 */
import { StyleSheet } from 'react-native';
import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => {
  // The title and subtitle both spread this, so they differ only in colour.
  const textStyle = { fontFamily: ThemeConst.fontFamilyTitle, fontSize: 14 };
  return {
    screen: { flex: 1, backgroundColor: color('list.background') },
    separator: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: color('list.item.separator') },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 52,
      paddingVertical: 10,
      paddingHorizontal: 16,
      backgroundColor: color('list.item.background'),
    },
    pressed: { backgroundColor: color('list.item.activeBackground') },
    textContainer: { flex: 1, gap: 2 },
    title: { ...textStyle, color: color('card.title') },
    disabled: { opacity: 0.5 },
    subtitle: { ...textStyle, color: color('card.subtitle') },
    icon: { color: color('card.title') },
    selectedIcon: { color: color('primary') },
    logo: { marginRight: 3 },
  };
});
