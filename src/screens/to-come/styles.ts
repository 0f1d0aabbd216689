/*
 * Lays out the card: with a header it fills the screen, without one it shrinks to its content at
 * the bottom.
 */
import { color, styleFactory } from '@/theme';

export default styleFactory(({ hasHeader }: { hasHeader: boolean }) => ({
  room: { flex: 1, justifyContent: 'flex-end' },
  card: { flexGrow: hasHeader ? 1 : 0, backgroundColor: color('background') },
  content: { gap: 16, padding: 24 },
  name: { fontSize: 18, fontWeight: 'bold', color: color('text') },
  params: { fontSize: 14, color: color('textAux') },
}));
