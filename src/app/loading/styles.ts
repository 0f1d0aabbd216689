import { StyleSheet } from 'react-native';
import { __CONF__ } from '@/core/config';
import { createStyleFactory } from '@/theme';

export default createStyleFactory(() => ({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: __CONF__.SPLASH_BACKGROUND_COLOR,
  },
  fill: StyleSheet.absoluteFill,
  spinner: { position: 'absolute', top: '70%' },
}));
