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
  catcher: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, zIndex: 10 },
}));
