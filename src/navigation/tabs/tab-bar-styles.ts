/*
 * Adds `bottom` to both minimum height and padding, so the content keeps its room: with 34, the
 * minimum is 83, leaving 49.
 */
import { StyleSheet } from 'react-native';
import { color, createStyleFactory } from '@/theme';

export default createStyleFactory(({ bottom }: { bottom: number }) => ({
  bar: {
    flexDirection: 'row',
    minHeight: 49 + bottom,
    paddingBottom: bottom,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: color('app.header.border'),
    backgroundColor: color('bottomTabNavigator.background'),
  },
  tab: { flex: 1, alignItems: 'center' },
  wideTab: { flex: 1.4 },
}));
