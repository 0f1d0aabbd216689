import type { TextStyle } from 'react-native';
import { getInfoBoxStyle } from '@/components/checkout/info-box';
import { color, createStyleFactory, ScreenHeight } from '@/theme';

export const getTagStyles = (): Record<string, TextStyle> => ({
  rounded: { ...getInfoBoxStyle(), marginTop: 16 },
  em: { fontStyle: 'normal', color: color('dialog.info.content') },
  p: { margin: 0, marginTop: 0, marginBottom: 0, padding: 0, textAlign: 'center' },
  h5: { marginTop: 16, textAlign: 'center' },
});

export default createStyleFactory(() => ({
  panel: { maxHeight: ScreenHeight() * 0.85 },
  list: { flexGrow: 0, flexShrink: 1, backgroundColor: color('list.background') },
  block: { paddingHorizontal: 15, backgroundColor: color('list.item.background') },
  sectionGap: { marginTop: 8 },
  section: { backgroundColor: color('list.item.background') },
  divider: { marginHorizontal: 15 },
  buttonRow: { padding: 15 },
}));
