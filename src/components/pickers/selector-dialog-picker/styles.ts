/*
 * Styles the picker's field and limits the height of its list, with colours that depend on the
 * field's state.
 */
import { getMaxListHeight } from '@/components/pickers/option-list';
import { color, createStyleFactory, ThemeConst } from '@/theme';

interface StyleOptions {
  /**
   * Becomes part of the theme colour names: `error` gives `input.error.border`, for example. A new
   * state needs matching border, text and icon colours. Placeholder text uses the default
   * placeholder colour in every state.
   */
  state: 'default' | 'error' | 'disable';
  isPlaceholder: boolean;
}

export default createStyleFactory(({ state, isPlaceholder }: StyleOptions) => ({
  field: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: color(`input.${state}.border`),
  },
  value: {
    flexShrink: 1,
    paddingRight: 10,
    fontFamily: ThemeConst.fontFamilyInputM,
    fontSize: 14,
    color: color(isPlaceholder ? 'input.default.placeholder' : `input.${state}.text`),
  },
  indicator: { width: 18, height: 24, alignItems: 'center', justifyContent: 'center' },
  indicatorIcon: { color: color(`input.${state}.icon`) },
  list: { maxHeight: getMaxListHeight() },
}));
