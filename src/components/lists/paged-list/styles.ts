/*
 * Styles for the paged list's empty state and for its footer with the spinner and retry button.
 */
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  emptyContent: { flexGrow: 1 },
  footer: { height: 64, alignItems: 'center', justifyContent: 'center' },
  spinner: { marginBottom: 0 },
  retryText: {
    fontSize: 14,
    color: color('text'),
    textDecorationLine: 'underline',
  },
}));
