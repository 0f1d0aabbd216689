/*
 * Styles the Android scan sheet. The content's maximum height is the screen height minus the
 * navigator height and another 44.
 */
import { color, createStyleFactory, ScreenHeight, ThemeConst } from '@/theme';

export default createStyleFactory(() => ({
  content: { maxHeight: ScreenHeight() - ThemeConst.navigatorHeightAndroid - 44 },
  body: { alignItems: 'center', paddingTop: 16, paddingHorizontal: 16 },
  icon: { width: 116, height: 116, marginVertical: 20, color: color('nfcScanBottomSheetIconAndroid') },
  message: { fontSize: 16, textAlign: 'center' },
  footer: { padding: 16 },
}));
