/*
 * Centres the note's texts and makes the recipient stand out by size and weight.
 */
import { createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  note: { gap: 12, paddingHorizontal: 20, paddingTop: 32, paddingBottom: 24 },
  text: { fontSize: 14, lineHeight: 20, textAlign: 'center' },
  recipient: { fontSize: 20, fontWeight: 'bold', textAlign: 'center' },
}));
