import { color, createStyleFactory, ScreenHeight } from '@/theme';

export default createStyleFactory(() => ({
  content: { maxHeight: ScreenHeight() * 0.5 },
  message: {
    paddingHorizontal: 20,
    paddingTop: 12,
    fontSize: 14,
    color: color('bottomSheet.body.content'),
  },
}));
