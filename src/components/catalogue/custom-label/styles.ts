/*
 * Lays custom labels out in a wrapping row of small bordered pills, with centred text inside.
 */
import { createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  container: { gap: 4 },
  group: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  pill: { maxWidth: '100%', borderWidth: 1, borderRadius: 3, paddingHorizontal: 7, paddingVertical: 2 },
  text: { fontSize: 11, textAlign: 'center' },
}));
