/*
 * Builds the styles of the quantity input, with smaller text for `inline` and a dimmed container
 * for `disabled`.
 */
import { color, createStyleFactory, showHitAreaInDevMode } from '@/theme';

interface StyleOptions {
  inline?: boolean;
  disabled?: boolean;
}

/**
 * The inline margin of -10 offsets the buttons' padding of 10, so the icons reach the row's edges
 * but keep their press area. Don't combine `dimmed` with a disabled container, because the
 * opacities multiply: 0.6 × 0.6 = 0.36.
 */
export default createStyleFactory(({ inline = false, disabled = false }: StyleOptions = {}) => ({
  container: {
    flexDirection: 'row',
    flexWrap: 'nowrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: inline ? -10 : undefined,
    opacity: disabled ? 0.6 : 1,
  },
  button: { padding: 10, ...showHitAreaInDevMode() },
  dimmed: { opacity: 0.6 },
  icon: { color: color('input.default.fill') },
  faintIcon: { color: color('input.disable.fill') },
  value: {
    fontSize: inline ? 18 : 20,
    lineHeight: inline ? 22 : 24,
    minWidth: inline ? 12 : 38,
    textAlign: 'center',
    color: color('input.default.text'),
  },
  dialogButton: { padding: 5, borderWidth: 1, borderRadius: 4, borderColor: color('input.default.border') },
  picker: { maxHeight: 32, paddingHorizontal: 0 },
  pickerLabel: { minWidth: 32, paddingRight: 0, textAlign: 'center' },
  pickerText: { fontSize: 20, fontWeight: 'bold', textAlign: 'center' },
  hiddenIndicator: { display: 'none' },
}));
