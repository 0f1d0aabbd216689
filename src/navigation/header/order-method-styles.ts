import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  title: { fontSize: 16, lineHeight: 22, fontWeight: 'bold', color: color('app.header.text') },
  // Wrap the order location onto a second line if it doesn't fit next to the order method.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 4,
    maxWidth: '100%',
  },
  label: { flexShrink: 0, lineHeight: 18, color: color('orderMethod.name') },
  location: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 4, maxWidth: '100%' },
  labelBeforeName: { fontWeight: 'normal' },
  name: {
    flexShrink: 1,
    lineHeight: 18,
    fontWeight: 'bold',
    textAlign: 'center',
    color: color('orderMethod.location'),
  },
  icon: { flexShrink: 0, color: color('orderMethod.icon') },
}));
