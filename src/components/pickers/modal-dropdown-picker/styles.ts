/*
 * Styles a dropdown field and the list that floats over the page, with normal, pressed and
 * selected looks for its rows. The row height is imported from `popup-frame`, which also computes
 * the popup's height and position from it. Changing the height there keeps the drawn rows and the
 * computed frame in step, while a number written here would let them drift apart.
 */
import { color, createStyleFactory, ScreenWidth, ThemeConst } from '@/theme';
import { ROW_HEIGHT } from './popup-frame';

/**
 * `popup` is absolute but has no coordinates or size of its own, so these must be supplied when it
 * is rendered. The start padding of `trigger` grows with the screen: 15 at a width of 375, 30 at
 * 750.
 */
export default createStyleFactory(() => ({
  field: {
    height: 44,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: color('input.default.border'),
  },
  trigger: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingStart: (15 * ScreenWidth()) / 375,
  },
  labelArea: { flex: 1 },
  label: { color: color('input.label.text') },
  placeholder: { color: color('input.default.placeholder') },
  iconBox: {
    minWidth: 28,
    width: 28,
    height: 28,
    marginEnd: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  icon: { color: color('input.default.icon') },
  popup: {
    position: 'absolute',
    backgroundColor: color('input.selectionList.item.background'),
    shadowColor: '#000',
    shadowOpacity: 0.1,
    shadowRadius: 6,
    shadowOffset: { width: 0, height: 0 },
    elevation: 4,
  },
  row: {
    height: ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingStart: 16,
    paddingEnd: 3,
    backgroundColor: color('input.selectionList.item.background'),
  },
  rowPressed: { backgroundColor: color('input.selectionList.item.backgroundActive') },
  text: {
    flexShrink: 1,
    fontFamily: ThemeConst.fontFamilyInput,
    color: color('input.selectionList.item.text'),
    ...ThemeConst.FONT_OFFSET_FIX,
  },
  textSelected: {
    fontFamily: ThemeConst.fontFamilyInputSELECTED ?? ThemeConst.fontFamilyInput,
    fontWeight: 'bold',
    color: color('input.selectionList.item.textSelected'),
  },
  tick: { marginEnd: 14, color: color('input.selectionList.item.iconSelected') },
}));
