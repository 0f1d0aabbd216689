import { color, createStyleFactory } from '@/theme';

export const ACTION_WIDTH = 88;

export default createStyleFactory(() => ({
  row: { overflow: 'hidden' },
  content: { backgroundColor: color('list.item.background') },
  actions: { flexDirection: 'row' },
  behindRow: { position: 'absolute', top: 0, right: 0, bottom: 0 },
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
