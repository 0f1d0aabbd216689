/*
 * Supplies the styles of a sheet with a header bar above a list of rows. The callback reads
 * colours and screen dimensions while it runs, so each result reflects the theme and screen size
 * at that moment. Its one option affects only the row text.
 */
import { StyleSheet } from 'react-native';
import {
  color,
  createStyleFactory,
  ScreenHeight,
  ScreenWidth,
  showHitAreaInDevMode,
  ThemeConst,
} from '@/theme';

/**
 * The default `{}` allows a call without an argument. `disabled` is then undefined and the row
 * text keeps opacity 1, while `disabled: true` lowers it to 0.2.
 */
export const selectorSheetStyles = createStyleFactory(({ disabled }: { disabled?: boolean } = {}) => {
  // The header and the list share this background, so they look like one surface. On a screen 400
  // wide, the centred header text gets at most 200, which leaves 100 on each side: the maximum
  // width of `headerRight`, which lies over the header.
  const backgroundColor = color('card.background');
  const titleColor = color('card.title');
  return {
    overlay: { flex: 1 },
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      minHeight: 44,
      padding: 10,
      borderTopLeftRadius: 15,
      borderTopRightRadius: 15,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: color('card.border'),
      backgroundColor,
    },
    headerText: {
      maxWidth: ScreenWidth() - 200,
      fontFamily: ThemeConst.fontFamilyTitle,
      fontSize: 16,
      fontWeight: 'bold',
      textAlign: 'center',
      textTransform: 'uppercase',
      color: color('bottomSheet.header.text'),
    },
    headerRight: {
      position: 'absolute',
      top: 0,
      right: 0,
      height: 44,
      maxWidth: 100,
      paddingHorizontal: 16,
      alignItems: 'center',
      justifyContent: 'center',
    },
    headerRightText: { textAlign: 'right', color: color('bottomSheet.header.text') },
    container: { maxHeight: ScreenHeight() * 0.65, backgroundColor },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      height: 44,
      paddingHorizontal: 20,
    },
    text: { opacity: disabled ? 0.2 : 1, color: titleColor },
    closeButtonIcon: { width: 15, height: 15, color: color('bottomSheet.header.closeIcon') },
    boxIcon: {
      position: 'absolute',
      top: 0,
      left: 0,
      zIndex: 1,
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
      ...showHitAreaInDevMode(),
    },
    iconSelect: { color: titleColor },
    separator: {
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: color('list.item.separator'),
    },
  };
});
