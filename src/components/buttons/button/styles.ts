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

function colors({ disabled, secondary, tertiary, outlined, facebook, apple }: ButtonVariant) {
  const group = (name: 'filled' | 'secondary' | 'tertiary' | 'outline') => {
    const path = `button.${name}${disabled ? 'Disable' : ''}` as const;
    return {
      border: color(`${path}.border`),
      background: color(`${path}.background`),
      text: color(`${path}.text`),
    };
  };
  const brand = (name: 'apple' | 'facebook') => ({
    border: color(`${name}.background`),
    background: color(`${name}.background`),
    text: color(`${name}.text`),
  });
  if (apple) return brand('apple');
  if (facebook) return brand('facebook');
  if (outlined) return group('outline');
  if (tertiary) return group('tertiary');
  return group(secondary ? 'secondary' : 'filled');
}

export default createStyleFactory((variant: ButtonVariant = {}) => {
  const { fullWidth, mini, pill } = variant;
  const { border, background, text } = colors(variant);
  const small = mini || pill;
  return {
    button: {
      position: 'relative',
      // Grows with the system's text size.
      minHeight: small ? 32 : 44,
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
      ...(small && { fontSize: 14, fontWeight: 'normal', paddingHorizontal: 8 }),
      color: text,
    },
  };
});
