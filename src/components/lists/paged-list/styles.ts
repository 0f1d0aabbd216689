import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  footer: { height: 64, alignItems: 'center', justifyContent: 'center' },
  spinner: { marginBottom: 0 },
  retryText: {
    fontSize: 14,
    color: color('text'),
    textDecorationLine: 'underline',
  },
}));
