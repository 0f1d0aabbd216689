/*
 * Styles a bordered row of fixed height, in which the input takes up the space that the icon
 * leaves. `minWidth: 0` lets the input shrink in a narrow row.
 */
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderColor: color('input.default.border'),
    backgroundColor: color('input.default.background'),
  },
  input: { flexGrow: 1, flexShrink: 1, minWidth: 0, paddingVertical: 0 },
  inputOnIos: { height: 30 },
}));
