/*
 * Defines the styles of the success dialog and the quantity input. Colors and screen sizes are
 * read inside the factory's callback, not in module scope.
 */
import { color, createStyleFactory, ScreenHeight, ScreenWidth, ThemeConst } from '@/theme';

/**
 * Shared by the field and the error below it, so that the error wraps at the field's width.
 */
const FIELD_WIDTH = 200;

export default createStyleFactory(() => {
  // Used for both the static number and the input that replaces it, so the text looks the same
  // after the swap.
  const valueStyle = { fontSize: 18, textAlign: 'center', color: color('input.default.text') } as const;
  // The header's top padding is 6% of the screen height, but at most 50. A height of 700 gives 42,
  // and 900 gives 50 instead of 54.
  return {
    successHeader: { paddingTop: Math.min(50, ScreenHeight() * 0.06), paddingBottom: 5 },
    successTitle: { fontSize: 24 },
    successText: {
      paddingHorizontal: 18,
      fontSize: 16,
      textAlign: 'center',
      color: color('dialog.body.info'),
    },
    picture: {
      width: ScreenWidth() * 0.65,
      aspectRatio: 1,
      marginBottom: 12,
      alignItems: 'center',
      justifyContent: 'center',
    },
    fieldBox: {
      width: FIELD_WIDTH,
      height: 44,
      justifyContent: 'center',
      borderWidth: 1,
      borderRadius: 4,
      borderColor: color('input.default.border'),
    },
    value: valueStyle,
    field: { ...valueStyle, height: '100%' },
    placeholder: { color: color('input.default.placeholder') },
    error: {
      width: FIELD_WIDTH,
      marginTop: 4,
      fontFamily: ThemeConst.fontFamilyInputS,
      fontSize: 12,
      color: color('input.error.text'),
    },
  };
});
