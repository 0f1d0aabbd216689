/*
 * Styles the attribute table, whose lines come from several elements: rows draw their top and
 * sides, the value cell draws the column divider and the table closes the bottom. Three rows
 * therefore give four horizontal lines.
 */
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => {
  const lineColor = color('list.item.separator');
  // The const assertion keeps "center" a literal type, which the style types require after the
  // spread.
  const cellStyle = { justifyContent: 'center', padding: 10 } as const;
  return {
    container: { paddingHorizontal: 20, paddingTop: 20, paddingBottom: 20 },
    // Set each border on one side only, to avoid double lines between cells.
    table: { marginTop: 1, borderBottomWidth: 1, borderColor: lineColor },
    row: {
      flexDirection: 'row',
      borderTopWidth: 1,
      borderLeftWidth: 1,
      borderRightWidth: 1,
      borderColor: lineColor,
    },
    label: { ...cellStyle, width: 100 },
    value: {
      ...cellStyle,
      flex: 1,
      borderLeftWidth: 1,
      borderColor: lineColor,
      backgroundColor: color('list.sectionHeader.background'),
    },
    text: { fontSize: 14, color: color('card.title') },
  };
});
