import { StyleSheet } from 'react-native';
import { color, styleFactory } from '@/theme';

export default styleFactory(() => ({
  container: { backgroundColor: color('background') },
  panel: {
    padding: 16,
    backgroundColor: color('bottomPanel.background'),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: color('bottomPanel.border'),
  },
}));
