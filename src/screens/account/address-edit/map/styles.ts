/*
 * Lays out the search bar, the map area below it and the backdrop that covers that area while
 * suggestions are open. The map layer is absolutely positioned in a clipped area, so it can be
 * shifted without spilling out, and the pin inside it moves along.
 */
import { color, createStyleFactory, ScreenHeight, ThemeConst } from '@/theme';
import { addAlpha } from '@/theme/color-functions';

/**
 * Fits the input exactly: 44 plus a padding of 10 above and below. The backdrop starts at this
 * offset, so the bar stays usable while the list is open.
 */
export const SEARCH_BAR_HEIGHT = 64;

/**
 * The backdrop needs its `zIndex` because the map area is rendered after it and would otherwise
 * cover it.
 */
export default createStyleFactory(() => ({
  searchBar: {
    height: SEARCH_BAR_HEIGHT,
    paddingHorizontal: 16,
    paddingVertical: 10,
    backgroundColor: color('card.background'),
  },
  input: {
    height: 44,
    paddingVertical: 0,
    paddingLeft: 20,
    paddingRight: 52,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: color('input.default.border'),
    fontFamily: ThemeConst.fontFamilyInputS,
    fontSize: 16,
    color: color('input.default.text'),
    backgroundColor: color('input.default.background'),
  },
  searchButton: {
    position: 'absolute',
    top: 10,
    right: 16,
    height: 44,
    paddingHorizontal: 16,
    justifyContent: 'center',
  },
  searchIcon: { color: addAlpha(color('input.default.icon'), '55') },
  backdrop: {
    position: 'absolute',
    top: SEARCH_BAR_HEIGHT,
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 100,
    backgroundColor: 'rgba(0,0,0,0.1)',
  },
  suggestions: {
    flexGrow: 0,
    maxHeight: ScreenHeight() * 0.4,
    marginTop: 3,
    marginHorizontal: 16,
    borderRadius: 3,
    backgroundColor: color('input.selectionList.background'),
    boxShadow: '0 2px 8px rgba(0,0,0,0.15)',
  },
  suggestion: { paddingHorizontal: 20, paddingVertical: 16 },
  suggestionText: { color: color('input.selectionList.item.text') },
  mapArea: { flex: 1, overflow: 'hidden', backgroundColor: '#ffffff' },
  mapLayer: { position: 'absolute', top: 0, right: 0, bottom: -10, left: 0 },
  // Places the tip of the pin at the centre of the map.
  pin: { position: 'absolute', top: '50%', left: '50%', marginLeft: -14, marginTop: -35 },
  marker: { color: color('googleMap.marker') },
  spinner: { position: 'absolute', top: -3, right: 0, bottom: 3, left: 0 },
}));
