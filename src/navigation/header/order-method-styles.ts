import { color, styleFactory } from '@/theme';

export default styleFactory(() => ({
  title: { fontSize: 16, lineHeight: 22, fontWeight: 'bold', color: color('app.header.text') },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  label: { fontSize: 16, lineHeight: 22, color: color('orderMethod.name') },
  name: { maxWidth: 150, fontWeight: 'bold', color: color('orderMethod.location') },
  icon: { color: color('orderMethod.icon') },
}));
