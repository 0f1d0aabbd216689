/*
 * Creates the styles shared by the field components, adjusted to the disabled state and the number
 * of lines. A text area with 4 lines is at least 100 high and can grow, because its height is
 * automatic.
 */
import { color, createStyleFactory, ThemeConst } from '@/theme';

export default createStyleFactory(
  ({ disabled = false, numberOfLine = 1 }: { disabled?: boolean; numberOfLine?: number } = {}) => {
    const dateTextStyle = { fontFamily: ThemeConst.fontFamilyInputS, fontSize: 16, paddingHorizontal: 12 };
    return {
      checkbox: { marginBottom: 100 },
      formField: { paddingHorizontal: 20, marginBottom: 8 },
      datepicker: { opacity: disabled ? 0.5 : 1, zIndex: 1 },
      textareaInput: { paddingVertical: 10, minHeight: numberOfLine * 25, height: 'auto' },
      date: { ...dateTextStyle, color: color('input.default.text') },
      datePlaceholder: { ...dateTextStyle, color: color('input.default.placeholder') },
    };
  },
);
