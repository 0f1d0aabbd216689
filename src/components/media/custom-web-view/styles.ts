import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  page: {
    position: 'absolute',
    width: '100%',
    height: '100%',
    backgroundColor: 'rgba(0, 0, 0, 0)',
    // Keep this below 1, because fully opaque web views crash on some Android phones.
    opacity: 0.99,
    overflow: 'hidden',
  },
  column: { flex: 1 },
  externalButton: {
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color('background'),
  },
  externalButtonText: { fontSize: 14, color: color('text') },
}));
