import { StyleSheet } from 'react-native';
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  row: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  line: { flexGrow: 1, height: StyleSheet.hairlineWidth, backgroundColor: color('hrLine.line') },
  text: {
    paddingHorizontal: 8,
    marginVertical: -9,
    color: color('hrLine.text'),
    fontSize: 12,
    maxWidth: '80%',
  },
}));
