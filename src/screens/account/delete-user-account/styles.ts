/*
 * Styles the deletion form's description, its note and the container of `reason`.
 */
import { createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  description: { padding: 20, fontSize: 16, lineHeight: 22 },
  reasonField: { marginTop: 8, marginBottom: 16 },
  note: { fontSize: 14, fontWeight: 'bold', textAlign: 'center' },
}));
