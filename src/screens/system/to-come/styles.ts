/*
 * Styles the card in two forms: centered on a plain background for a page, or at the bottom over a
 * half-transparent black backdrop for other routes.
 */
import { color, styleFactory } from '@/theme';

export default styleFactory(({ isPage }: { isPage: boolean }) => ({
  room: isPage
    ? { flex: 1, justifyContent: 'center', backgroundColor: color('background') }
    : { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0,0,0,0.5)' },
  card: {
    gap: 16,
    padding: 24,
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    backgroundColor: color('background'),
  },
  title: { fontSize: 16, textAlign: 'center', color: color('text') },
  place: { fontSize: 12, textAlign: 'center', color: color('textAux') },
}));
