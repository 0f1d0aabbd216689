/*
 * Centers the confirmation vertically. `gap` 12 plus `marginBottom` 20 puts 32 between the
 * description and the button.
 */
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, gap: 12, justifyContent: 'center', padding: 20, backgroundColor: color('background') },
  title: { fontSize: 20, fontWeight: 'bold', textAlign: 'center' },
  description: { marginBottom: 20, fontSize: 14, textAlign: 'center' },
}));
