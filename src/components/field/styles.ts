/*
 * Builds field styles from two options. `disabled` halves the date picker's opacity, and
 * `numberOfLine` sets the text area's minimum height at 25 per line, so 3 lines give 75.
 */
import { styleFactory } from '@/theme';

export default styleFactory(
  ({ disabled = false, numberOfLine = 1 }: { disabled?: boolean; numberOfLine?: number } = {}) => ({
    checkbox: { marginBottom: 100 },
    formField: { marginHorizontal: 20, marginBottom: 8 },
    datepicker: { opacity: disabled ? 0.5 : 1 },
    textareaInput: { paddingVertical: 10, minHeight: numberOfLine * 25, height: 'auto' },
  }),
);
