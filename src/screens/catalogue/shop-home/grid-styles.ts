import { color, createStyleFactory, ScreenWidth, ThemeConst } from '@/theme';

const TILE_MARGIN = 7.5;

export default createStyleFactory(({ tabCount }: { tabCount: number }) => ({
  tab: {
    width: tabCount <= 4 ? ScreenWidth() / (tabCount || 1) : undefined,
    maxWidth: ScreenWidth() / Math.min(tabCount || 1, 3),
    height: 44,
    justifyContent: 'center',
    paddingHorizontal: tabCount <= 4 ? 4 : 16,
    borderBottomWidth: 2,
    borderColor: 'transparent',
  },
  selectedTab: { borderColor: color('menu.item.activeIndicator') },
  tabText: {
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 14,
    textAlign: 'center',
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', padding: TILE_MARGIN },
  // Round down. If the tiles were even a fraction of a point too wide, the second column would wrap.
  tile: {
    width: Math.floor(ScreenWidth() / 2 - 3 * TILE_MARGIN),
    margin: TILE_MARGIN,
    borderRadius: 15,
    overflow: 'hidden',
  },
  labelBar: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 30, justifyContent: 'center' },
  labelBarBackground: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    bottom: 0,
    opacity: 0.75,
    backgroundColor: color('primary'),
  },
  label: {
    paddingHorizontal: 12,
    fontSize: 14,
    fontWeight: 'bold',
    textAlign: 'center',
    color: color('card.activeText'),
  },
  emptyScreen: { marginTop: 220, marginBottom: 40 },
}));
