import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  page: {
    position: 'absolute',
    width: '100%',
    height: '100%',
    backgroundColor: 'rgba(0, 0, 0, 0)',
    // A fully opaque web view crashes on some Android phones.
    opacity: 0.99,
    overflow: 'hidden',
  },
  column: { flex: 1 },
  outside: {
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color('background'),
  },
  outsideText: { fontSize: 14, color: color('text') },
}));
