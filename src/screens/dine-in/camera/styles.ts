/*
 * Builds the styles of the camera screen: its overlay, header, buttons and hint, with colours and
 * the screen height looked up inside the factory callback.
 */
import { color, createStyleFactory, ScreenHeight, ThemeConst } from '@/theme';

export default createStyleFactory(() => {
  // `as const` keeps `'center'` a literal type, so the styles that spread this object still
  // type-check as text styles.
  const baseTextStyle = { fontSize: 14, textAlign: 'center', color: color('camera.text') } as const;
  // The hint area takes 81% of the space above a vertically centred finder: with a screen height
  // of 800 and a finder height of 300, (800 - 300) / 2 * 0.81 = 202.5.
  return {
    screen: { flex: 1, backgroundColor: '#000000' },
    overlay: { flex: 1, justifyContent: 'space-between' },
    header: { flexDirection: 'row', alignItems: 'center' },
    headerSide: { width: '25%', alignItems: 'flex-start' },
    closeButton: { minHeight: 44, justifyContent: 'center', paddingVertical: 10, paddingHorizontal: 16 },
    closeButtonText: baseTextStyle,
    title: {
      width: '50%',
      fontSize: 18,
      fontWeight: '500',
      textAlign: 'center',
      color: color('camera.title'),
    },
    resetButton: {
      position: 'absolute',
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: 'rgba(255,0,0,0.5)',
    },
    resetButtonText: { ...baseTextStyle, fontSize: 16, fontWeight: 'bold' },
    hintArea: {
      height: ((ScreenHeight() - ThemeConst.codeScannerFinderHeight) / 2) * 0.81,
      alignItems: 'center',
      justifyContent: 'center',
    },
    hint: { ...baseTextStyle, width: ThemeConst.codeScannerFinderWidth },
  };
});
