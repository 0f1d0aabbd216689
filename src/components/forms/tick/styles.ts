/*
 * Styles the checkbox row. The sheet depends on `ticked`, because a ticked label is drawn in the
 * same colour at 60% opacity. The box has a fixed size, so the label doesn't shift when the icon
 * appears.
 */
import { color, createStyleFactory, hexToRgba, ThemeConst } from '@/theme';

export default createStyleFactory(({ ticked }: { ticked: boolean }) => ({
  disabled: { opacity: 0.5 },
  row: { minHeight: 35, flexDirection: 'row', alignItems: 'center' },
  box: { width: 18, height: 18, marginHorizontal: 5, alignItems: 'center', justifyContent: 'center' },
  icon: { color: color('input.default.fill') },
  label: {
    flexShrink: 1,
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 14,
    lineHeight: 18,
    color: ticked ? hexToRgba(color('input.label.text'), 0.6) : color('input.label.text'),
  },
}));
