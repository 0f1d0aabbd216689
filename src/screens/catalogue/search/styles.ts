/*
 * Styles the rows of the departments list.
 */
import { StyleSheet } from 'react-native';
import { color, styleFactory, ThemeConst } from '@/theme';

/**
 * The picture's corner radius of 32 is half its width of 64, so a square image appears as a
 * circle. `overflow` clips the image to that shape.
 */
export default styleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('background') },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 88,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: color('list.item.separator'),
  },
  picture: { width: 64, borderRadius: 32, overflow: 'hidden' },
  name: { flex: 1, fontFamily: ThemeConst.fontFamilyTitle, fontSize: 18, color: color('text') },
  icon: { color: color('list.item.icon') },
}));
