/*
 * Turns a button's variant flags into a style sheet. `getColors` first reduces the flags to one
 * border, background and text colour, and the factory then combines these with the sizes that
 * depend on `mini`, `pill` and `fullWidth`. Colour and size are independent, so a small button can
 * have any of the colour variants.
 */
import { color, createStyleFactory, ThemeConst } from '@/theme';

export interface ButtonVariant {
  fullWidth?: boolean;
  mini?: boolean;
  pill?: boolean;
  disabled?: boolean;
  secondary?: boolean;
  tertiary?: boolean;
  outlined?: boolean;
  facebook?: boolean;
  apple?: boolean;
}

function getColors({ disabled, secondary, tertiary, outlined, facebook, apple }: ButtonVariant) {
  const getThemeColors = (name: 'filled' | 'secondary' | 'tertiary' | 'outline') => {
    // With `tertiary` and `disabled` set, the path is `button.tertiaryDisable`. `as const` keeps
    // it a literal type instead of a plain string.
    const path = `button.${name}${disabled ? 'Disable' : ''}` as const;
    return {
      border: color(`${path}.border`),
      background: color(`${path}.background`),
      text: color(`${path}.text`),
    };
  };
  // Brand colours ignore `disabled`, and the border reuses the background colour, so it doesn't
  // stand out.
  const getBrandColors = (name: 'apple' | 'facebook') => ({
    border: color(`${name}.background`),
    background: color(`${name}.background`),
    text: color(`${name}.text`),
  });
  // The first match wins, so this order decides between conflicting flags: `outlined` with
  // `tertiary` gives the outline colours.
  if (apple) return getBrandColors('apple');
  if (facebook) return getBrandColors('facebook');
  if (outlined) return getThemeColors('outline');
  if (tertiary) return getThemeColors('tertiary');
  return getThemeColors(secondary ? 'secondary' : 'filled');
}

export default createStyleFactory((variant: ButtonVariant = {}) => {
  const { fullWidth, mini, pill } = variant;
  const { border, background, text } = getColors(variant);
  const isSmall = mini || pill;
  return {
    button: {
      position: 'relative',
      // Use a minimum height, so that the button can grow with the system's font size.
      minHeight: isSmall ? 32 : 44,
      paddingVertical: 4,
      width: fullWidth ? '100%' : undefined,
      borderWidth: 1,
      borderRadius: pill ? 16 : 4,
      borderColor: border,
      backgroundColor: background,
      flexDirection: 'row',
      justifyContent: 'center',
      alignItems: 'center',
    },
    icon: { marginRight: 10 },
    loadingSpinner: fullWidth ? { position: 'absolute', right: 10, top: 0, bottom: 0 } : { marginRight: 10 },
    text: {
      flexShrink: 1,
      textAlign: 'center',
      width: 'auto',
      fontFamily: ThemeConst.fontFamilyButton,
      fontSize: 16,
      fontWeight: 'bold',
      ...ThemeConst.FONT_OFFSET_FIX,
      ...(isSmall && { fontSize: 14, fontWeight: 'normal', paddingHorizontal: 8 }),
      color: text,
    },
  };
});
