import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  screen: { flex: 1, backgroundColor: color('background') },
  grow: { flexGrow: 1 },
  buttons: { gap: 12 },
  centredText: { textAlign: 'center' },
  numberBlock: { gap: 8, paddingVertical: 24, paddingHorizontal: 16 },
  informationValue: { flexShrink: 1, textAlign: 'right', color: color('card.title') },
  banner: { paddingHorizontal: 15, paddingTop: 15 },
  packageTitle: { paddingTop: 24, paddingBottom: 4 },
  row: { flexDirection: 'row' },
  fill: { flex: 1 },
  logo: { padding: 15, paddingLeft: 0 },
}));
