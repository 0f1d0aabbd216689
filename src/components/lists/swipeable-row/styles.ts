import { color, styleFactory } from '@/theme';

export const ACTION_WIDTH = 88;

export default styleFactory(() => ({
  row: { overflow: 'hidden' },
  // Sideways the row moves, up and down a browser goes on scrolling the page.
  content: { backgroundColor: color('list.item.background'), ...({ touchAction: 'pan-y' } as object) },
  actions: { position: 'absolute', top: 0, right: 0, bottom: 0, flexDirection: 'row' },
  action: {
    width: ACTION_WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 8,
    backgroundColor: color('danger'),
  },
  text: {
    fontSize: 14,
    textAlign: 'center',
    color: color('textInverse'),
  },
}));
