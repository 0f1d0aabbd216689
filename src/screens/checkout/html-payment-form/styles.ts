import { createStyleFactory } from '@/theme';

// Payment gateways design their pages for a white background, whatever the app's theme is.
const backgroundColor = 'white';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor },
  loadingOverlay: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor },
}));
