import { StyleSheet } from 'react-native';
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  container: { backgroundColor: color('background') },
  panel: {
    padding: 16,
    backgroundColor: color('bottomPanel.background'),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: color('bottomPanel.border'),
  },
}));
