/*
 * Styles the membership screen; `space-between` keeps the card at the top and pushes the footer
 * button to the bottom.
 */
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, justifyContent: 'space-between', backgroundColor: color('list.background') },
  card: { paddingVertical: 16 },
  benefits: { gap: 8, paddingHorizontal: 24, paddingTop: 8, paddingBottom: 24 },
  viewMore: {
    fontSize: 14,
    textAlign: 'center',
    textDecorationLine: 'underline',
    color: color('card.title'),
  },
}));
