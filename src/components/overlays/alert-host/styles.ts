import { StyleSheet } from 'react-native';
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => {
  const textColor = color('dialog.body.text');
  const lineColor = color('dialog.header.border');
  return {
    backdrop: { flex: 1, justifyContent: 'center', padding: 30, backgroundColor: 'rgba(0,0,0,0.5)' },
    card: {
      alignSelf: 'center',
      width: '100%',
      maxWidth: 320,
      maxHeight: '100%',
      borderRadius: 10,
      overflow: 'hidden',
      backgroundColor: color('dialog.background'),
    },
    scroll: { flexGrow: 0 },
    scrollContent: { padding: 20, gap: 8 },
    title: { fontSize: 16, fontWeight: 'bold', textAlign: 'center', color: color('dialog.header.text') },
    message: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: textColor },
    field: {
      height: 44,
      marginHorizontal: 20,
      marginBottom: 20,
      paddingHorizontal: 12,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: lineColor,
      fontSize: 16,
      color: textColor,
    },
    placeholder: { color: color('dialog.body.info') },
    row: { flexDirection: 'row' },
    button: {
      minHeight: 48,
      alignItems: 'center',
      justifyContent: 'center',
      padding: 12,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderColor: lineColor,
      // Draw the focus outline inside the button, because the card would clip an outline around it.
      outlineOffset: -3,
    },
    buttonInRow: { flex: 1 },
    buttonWithDivider: { borderLeftWidth: StyleSheet.hairlineWidth },
    buttonPressed: { opacity: 0.5 },
    buttonText: { fontSize: 16, fontWeight: 'bold', textAlign: 'center', color: textColor },
  };
});
