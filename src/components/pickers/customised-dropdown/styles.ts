/*
 * Styles the closed dropdown field, a bordered row with the label at one end and the icon at the
 * other, coloured by two flags.
 */
import { color, createStyleFactory, ThemeConst } from '@/theme';

interface StyleOptions {
  highlight: boolean;
  disabled: boolean;
}

/**
 * `highlight` outranks `disabled`: with both set, the border uses `input.error.border`.
 */
export default createStyleFactory(({ highlight, disabled }: StyleOptions) => ({
  field: {
    height: 44,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: color(`input.${highlight ? 'error' : disabled ? 'disable' : 'default'}.border`),
  },
  label: {
    flexShrink: 1,
    fontFamily: ThemeConst.fontFamilyInputM,
    fontSize: 14,
    color: color(highlight ? 'input.error.text' : 'input.default.text'),
  },
  icon: { color: color(highlight ? 'input.error.icon' : 'input.default.icon') },
}));
