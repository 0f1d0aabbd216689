import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => {
  const line = color('list.item.separator');
  const cell = { justifyContent: 'center', padding: 10 } as const;
  return {
    block: { paddingHorizontal: 20, paddingTop: 20, paddingBottom: 20 },
    // Each border is set on one side only, so that neighbouring cells do not double it.
    table: { marginTop: 1, borderBottomWidth: 1, borderColor: line },
    row: {
      flexDirection: 'row',
      borderTopWidth: 1,
      borderLeftWidth: 1,
      borderRightWidth: 1,
      borderColor: line,
    },
    label: { ...cell, width: 100 },
    value: {
      ...cell,
      flex: 1,
      borderLeftWidth: 1,
      borderColor: line,
      backgroundColor: color('list.sectionHeader.background'),
    },
    text: { fontSize: 14, color: color('card.title') },
  };
});
