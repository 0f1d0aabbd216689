/*
 * Builds the styles that the loading views share. The overlay and its backdrop start from the same
 * absolute rectangle, so the backdrop covers the overlay exactly.
 */
import { createStyleFactory, ScreenHeight, ScreenWidth } from '@/theme';

export default createStyleFactory(() => {
  // Calls the size functions inside the factory, not when the module loads.
  const fullScreenStyle = {
    position: 'absolute',
    top: 0,
    left: 0,
    width: ScreenWidth(),
    height: ScreenHeight(),
  } as const;
  return {
    spinner: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
    indicator: { height: 40, marginBottom: 10 },
    overlay: { ...fullScreenStyle, justifyContent: 'center' },
    backdrop: { ...fullScreenStyle, backgroundColor: 'black', opacity: 0.5 },
  };
});
