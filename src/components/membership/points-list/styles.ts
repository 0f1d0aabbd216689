import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('list.sectionHeader.background') },
  empty: { backgroundColor: color('card.background') },
  message: { marginTop: 200 },
  // Further down, the tab bar's big button would cover it on a small phone.
  raisedMessage: { marginTop: 64 },
  // Under the tall header of a small phone the retry button must stay in sight.
  failure: { marginTop: 64 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    padding: 16,
    backgroundColor: color('list.item.background'),
  },
  texts: { flexShrink: 1, maxWidth: '80%', gap: 4 },
  title: { fontSize: 14, color: color('card.title') },
  content: { fontSize: 14, color: color('card.content') },
  info: { fontSize: 14, color: color('card.info') },
  points: { flexShrink: 0, fontSize: 16, fontWeight: 'bold' },
}));
