import { StyleSheet } from 'react-native';
import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(() => {
  const textStyle = {
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 15,
    lineHeight: 21,
    letterSpacing: 0.5,
  };
  return {
    pressed: { backgroundColor: color('list.item.activeBackground') },
    row: {
      flexDirection: 'row',
      paddingHorizontal: 20,
      backgroundColor: color('list.item.background'),
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: color('list.item.separator'),
    },
    rowPressed: { opacity: 0.85 },
    content: { flex: 1, flexDirection: 'row', alignItems: 'center' },
    textColumn: { flex: 1, justifyContent: 'center', paddingTop: 19, paddingBottom: 16 },
    title: { ...textStyle, color: color('card.title') },
    disabled: { opacity: 0.5 },
    subtitle: { ...textStyle, color: color('card.subtitle') },
    accessory: { width: 24, alignItems: 'center', justifyContent: 'center' },
  };
});
