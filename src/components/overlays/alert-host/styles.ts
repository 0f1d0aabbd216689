import { StyleSheet } from 'react-native';
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => {
  const text = color('dialog.body.text');
  const line = color('dialog.header.border');
  return {
    dimmed: { flex: 1, justifyContent: 'center', padding: 30, backgroundColor: 'rgba(0,0,0,0.5)' },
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
    texts: { padding: 20, gap: 8 },
    title: { fontSize: 16, fontWeight: 'bold', textAlign: 'center', color: color('dialog.header.text') },
    message: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: text },
    field: {
      height: 44,
      marginHorizontal: 20,
      marginBottom: 20,
      paddingHorizontal: 12,
      borderWidth: 1,
      borderRadius: 4,
      borderColor: line,
      fontSize: 16,
      color: text,
    },
    placeholder: { color: color('dialog.body.info') },
    row: { flexDirection: 'row' },
    button: {
      minHeight: 48,
      alignItems: 'center',
      justifyContent: 'center',
      padding: 12,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderColor: line,
      // The card would cut an outline that lies outside.
      outlineOffset: -3,
    },
    half: { flex: 1 },
    parted: { borderLeftWidth: StyleSheet.hairlineWidth },
    pressed: { opacity: 0.5 },
    buttonText: { fontSize: 16, fontWeight: 'bold', textAlign: 'center', color: text },
  };
});
