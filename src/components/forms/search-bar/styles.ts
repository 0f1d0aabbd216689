import { device } from '@/platform/device';
import { color, createStyleFactory, ThemeConst } from '@/theme';
import { addAlpha } from '@/theme/color-functions';

export default createStyleFactory(({ isFocused = false }: { isFocused?: boolean } = {}) => ({
  container: { alignItems: 'center', justifyContent: 'center', flexDirection: 'row', padding: 16 },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: color('input.default.border'),
    backgroundColor: color('input.default.background'),
    // In browsers, draw the focus ring around the whole box instead of the input.
    ...(isFocused &&
      device.os === 'web' && {
        outlineWidth: 1,
        outlineStyle: 'solid',
        outlineColor: color('input.default.text'),
      }),
  },
  input: {
    flex: 1,
    // Let the input shrink on narrow screens. Otherwise, browsers would keep its default width.
    minWidth: 0,
    height: '100%',
    // Reserve space for the icon inside the input, so that a tap on the icon also focuses the input.
    paddingLeft: 20,
    paddingRight: 49,
    paddingVertical: 0,
    fontFamily: ThemeConst.fontFamilyInputS,
    fontSize: 16,
    color: color('input.default.text'),
    ...(device.os === 'web' && ({ outlineStyle: 'none' } as object)),
  },
  icon: {
    position: 'absolute',
    top: 0,
    right: 5,
    width: 44,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
  },
  clearIcon: { color: color('input.default.icon') },
  searchIcon: { color: addAlpha(color('input.default.icon'), '55') },
}));
