import { createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  swatch: { width: 16, height: 16, borderRadius: 8, borderWidth: 1, marginRight: 15 },
  image: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, borderRadius: 8 },
}));
