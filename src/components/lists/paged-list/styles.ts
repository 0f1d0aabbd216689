import { color, styleFactory } from '@/theme';

export default styleFactory(() => ({
  footer: { height: 64, alignItems: 'center', justifyContent: 'center' },
  spinner: { marginBottom: 0 },
  retry: {
    fontSize: 14,
    color: color('text'),
    textDecorationLine: 'underline',
  },
}));
