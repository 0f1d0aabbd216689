import { color, styleFactory } from '@/theme';

export default styleFactory(() => ({
  track: {
    width: '100%',
    height: 8,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: color('progressBar.background'),
  },
  fill: { height: '100%', borderRadius: 8, backgroundColor: color('progressBar.fill') },
}));
