/*
 * Styles shared by the parts of the completed order screen. Components call the exported factory
 * while rendering, and combine entries such as `block`, which draws the top line, with
 * `paddedBlock`, which adds the spacing.
 */
import { StyleSheet } from 'react-native';
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => {
  // Base for the other text styles. Overrides must follow the spread to take effect: `title` ends
  // up with font size 18, not 14.
  const textStyle = { fontSize: 14, color: color('card.title') };
  // Without `as const`, `bold` and `center` would widen to `string`, which the style types don't
  // accept.
  const headingStyle = { ...textStyle, fontWeight: 'bold', textAlign: 'center' } as const;
  return {
    screen: { flex: 1, backgroundColor: color('background') },
    content: { paddingBottom: 70 },
    block: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: color('line') },
    paddedBlock: { gap: 6, padding: 16 },
    text: textStyle,
    boldText: { ...textStyle, fontWeight: 'bold' },
    centredText: { textAlign: 'center' },
    title: { ...headingStyle, fontSize: 18, paddingTop: 20, paddingHorizontal: 16 },
    summaryTitle: { ...headingStyle, textTransform: 'capitalize' },
    thankYouBlock: { gap: 8, paddingVertical: 24, paddingHorizontal: 16 },
    thankYouTitle: { ...headingStyle, fontSize: 21 },
    orderNumber: { ...headingStyle, fontSize: 36, color: color('orderNumber') },
    instructions: { marginTop: 16, textAlign: 'center' },
    description: { padding: 16, backgroundColor: color('card.background') },
    infoRow: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
    shipmentDetail: {
      gap: 6,
      paddingVertical: 16,
      paddingHorizontal: 40,
      backgroundColor: color('list.background'),
    },
  };
});
