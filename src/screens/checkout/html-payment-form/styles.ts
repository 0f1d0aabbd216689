import { createStyleFactory } from '@/theme';

// Use white in every theme, because payment pages are designed for a white background.
const backgroundColor = 'white';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor },
  loadingOverlay: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor },
}));
