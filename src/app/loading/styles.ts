import { StyleSheet } from 'react-native';
import { __CONF__ } from '@/core/config';
import { styleFactory } from '@/theme';

export default styleFactory(() => ({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: __CONF__.SPLASH_BACKGROUND_COLOR,
  },
  fill: StyleSheet.absoluteFill,
  spinner: { position: 'absolute', top: '70%' },
}));
