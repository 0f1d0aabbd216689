import { StyleSheet } from 'react-native';
import { color, createStyleFactory } from '@/theme';

export const productReturnStyles = createStyleFactory(() => {
  const sheetTextStyle = { color: color('bottomSheet.body.title') };
  return {
    screen: { flex: 1, backgroundColor: color('list.item.background') },
    content: { paddingBottom: 48 },
    header: { padding: 16, paddingBottom: 0 },
    text: { fontSize: 14, lineHeight: 20, color: color('card.title') },
    bold: { fontWeight: 'bold' },
    policy: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginTop: 14 },
    policyLink: { fontWeight: 'bold', textDecorationLine: 'underline' },
    stepsLink: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44, marginVertical: 8 },
    stepsText: { flexShrink: 1 },
    icon: { color: color('card.title') },
    instruction: { gap: 2, marginBottom: 12 },
    instructionTitle: { fontSize: 13, fontWeight: '500', color: color('card.title') },
    instructionText: { fontSize: 12, lineHeight: 18, color: color('card.content') },
    note: { margin: 16, padding: 12, borderWidth: 1, borderRadius: 4, borderColor: color('card.border') },
    sheetBody: { padding: 20 },
    sheetHeading: { ...sheetTextStyle, marginVertical: 8, fontSize: 14, fontWeight: 'bold' },
    step: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 52 },
    stepIconBox: { width: 40, alignItems: 'center' },
    stepIcon: sheetTextStyle,
    stepText: { ...sheetTextStyle, flexShrink: 1, fontSize: 14 },
    stepInstruction: { marginLeft: 56 },
    closeButton: {
      backgroundColor: color('button.dark.background'),
      borderColor: color('button.dark.border'),
    },
    sheetFooter: { padding: 16, borderTopWidth: StyleSheet.hairlineWidth, borderColor: color('line') },
  };
});
