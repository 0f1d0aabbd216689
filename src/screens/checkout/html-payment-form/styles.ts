import { createStyleFactory } from '@/theme';

// Gateways make their pages for a white ground, whatever the theme is.
const backgroundColor = 'white';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor },
  cover: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor },
}));
