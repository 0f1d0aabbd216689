import { color, createStyleFactory } from '@/theme';

export const couponTokensBaseStyles = createStyleFactory(() => ({
  container: { flex: 1, backgroundColor: color('list.sectionHeader.background') },
  list: { flexGrow: 1, paddingBottom: 40 },
  listColumnWrapper: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 16 },
  itemSpacer: { height: 16 },
  listEmpty: { backgroundColor: color('list.sectionHeader.background') },
  // Use a smaller margin than other empty states, because there may be a header above.
  listEmptyContent: { marginTop: 120 },
}));

export const couponTokensSectionHeaderBaseStyles = createStyleFactory(() => ({
  container: { padding: 16 },
  belowHeader: { paddingTop: 0 },
  untitled: { paddingBottom: 0 },
  text: { fontSize: 18, fontWeight: 'bold', textAlign: 'left', color: color('list.sectionHeader.title') },
}));
