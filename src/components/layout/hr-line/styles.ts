import { StyleSheet } from 'react-native';
import { color, styleFactory } from '@/theme';

export default styleFactory(() => ({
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
