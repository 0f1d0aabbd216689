/*
 * Places the menu's column in the lower right corner and styles its round buttons. The sizes are
 * constants because the view also uses `BUTTON_DISTANCE` to work out how far each action slides.
 */
import { color, createStyleFactory } from '@/theme';

/**
 * With the gap this gives a distance of 72, which holds as long as an action's label is no taller
 * than its circle.
 */
const BUTTON_SIZE = 56;
const GAP = 16;
const TAB_BAR_HEIGHT = 49;

/** The distance between the centres of two neighbouring buttons. */
export const BUTTON_DISTANCE = BUTTON_SIZE + GAP;

/**
 * `bottom` is the safe-area inset; without one, the column ends 49 + 16 = 65 points above the
 * edge.
 */
export default createStyleFactory(({ bottom = 0 }: { bottom?: number } = {}) => ({
  overlay: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  column: {
    position: 'absolute',
    right: GAP,
    bottom: bottom + TAB_BAR_HEIGHT + GAP,
    alignItems: 'flex-end',
    gap: GAP,
  },
  item: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  label: {
    marginRight: 10,
    fontSize: 14,
    color: color('floatingActionMenu.text'),
  },
  circle: {
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    borderRadius: BUTTON_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color('floatingActionMenu.button.default.background'),
    shadowColor: '#000000',
    shadowOffset: { width: 1, height: 1 },
    shadowRadius: 2,
    shadowOpacity: 0.5,
    elevation: 4,
  },
  icon: { color: color('floatingActionMenu.button.default.icon') },
  mainButton: { backgroundColor: color('floatingActionMenu.mainButton.default.background') },
  mainIcon: { color: color('floatingActionMenu.mainButton.default.icon') },
}));
