import { color, styleFactory } from '@/theme';

export default styleFactory(() => ({
  title: { fontSize: 16, lineHeight: 22, fontWeight: 'bold', color: color('app.header.text') },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4, maxWidth: '100%' },
  label: { flexShrink: 0, lineHeight: 18, color: color('orderMethod.name') },
  name: { flexShrink: 1, lineHeight: 18, fontWeight: 'bold', color: color('orderMethod.location') },
  icon: { flexShrink: 0, color: color('orderMethod.icon') },
}));
