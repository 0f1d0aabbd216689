import { device } from '@/platform/device';
import { color, createStyleFactory, showHitAreaInDevMode } from '@/theme';

export default createStyleFactory(() => ({
  button: { paddingHorizontal: 18, paddingVertical: 14, ...showHitAreaInDevMode() },
  backImage: device.os === 'android' ? { marginLeft: -13 } : {},
  closeButton: { paddingHorizontal: 16 },
  disabled: { opacity: 0.5 },
  icon: { color: color('app.header.icon') },
  textBox: {
    minHeight: '100%',
    marginHorizontal: 10,
    padding: 10,
    justifyContent: 'center',
    ...showHitAreaInDevMode(),
  },
  text: { fontSize: 14, color: color('app.header.text') },
}));
