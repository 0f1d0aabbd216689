import { device } from '@/platform/device';
import {
  color,
  createStyleFactory,
  ScreenHeight,
  ScreenWidth,
  showHitAreaInDevMode,
  ThemeConst,
} from '@/theme';

export interface DialogStyleOptions {
  position?: 'center' | 'flex-start' | 'flex-end';
}

const CARD_MARGIN = 30;
// Prevents browsers from leaving a single character on the last line.
const balancedTextStyle = device.os === 'web' && ({ textWrap: 'balance' } as object);

export const modalDialogStyles = createStyleFactory(({ position = 'center' }: DialogStyleOptions = {}) => {
  const isCentred = position === 'center';
  const isAtBottom = position === 'flex-end';
  const textStyle = {
    textAlign: 'center',
    color: color('dialog.body.text'),
  } as const;
  return {
    layer: {
      flex: 1,
      justifyContent: position,
      alignItems: isCentred ? 'center' : 'stretch',
      padding: isCentred ? CARD_MARGIN : 0,
    },
    card: {
      flexShrink: 1,
      width: '100%',
      minWidth: isCentred ? 275 : undefined,
      maxWidth: isCentred ? 350 : undefined,
      borderRadius: 10,
      borderBottomLeftRadius: isAtBottom ? 0 : 10,
      borderBottomRightRadius: isAtBottom ? 0 : 10,
      overflow: 'hidden',
      backgroundColor: color('dialog.background'),
    },
    header: {
      minHeight: 44,
      paddingTop: isCentred ? 15 : 0,
      alignItems: 'center',
      justifyContent: 'center',
      borderBottomWidth: isCentred ? 0 : 1,
      borderBottomColor: color('dialog.header.border'),
    },
    headerText: {
      paddingHorizontal: 44,
      fontFamily: ThemeConst.fontFamilyTitle,
      fontSize: 16,
      fontWeight: 'bold',
      textAlign: 'center',
      color: color('dialog.header.text'),
    },
    closeButton: { position: 'absolute', left: 0, zIndex: 1, padding: 16, ...showHitAreaInDevMode() },
    closeIcon: { width: 12, height: 12, color: color('bottomSheet.header.closeIcon') },
    scroll: { flexGrow: 0, flexShrink: 1 },
    body: { alignItems: 'center', padding: 20, paddingTop: isCentred ? 5 : 20, paddingBottom: 16 },
    text: { ...textStyle, ...balancedTextStyle },
    paragraph: { ...textStyle, ...balancedTextStyle, marginBottom: 10 },
    banner: {
      marginBottom: 16,
      width: ScreenWidth(),
      height: ScreenHeight() / 4,
      maxWidth: isCentred ? 350 : undefined,
    },
    html: { width: '100%' },
    buttons: { paddingHorizontal: 20, paddingBottom: 12 },
    button: { marginBottom: 16 },
  };
});
