/*
 * Holds fixed styles that don't read the theme, so they stay the same when the server's theme
 * arrives. Plain entries are style objects, while the button entries are functions that pick the
 * text colour from the button's state.
 */
import { device } from '@/platform/device';

type ButtonState = { active?: boolean };

/** Styles that are the same for all brands. */
export const ThemeStyles = {
  androidStatusBarColor: { color: '#000' },
  appInitView: { backgroundColor: device.os === 'ios' ? '#fff' : 'transparent' },
  modalContainer: { width: '100%', height: '100%', backgroundColor: 'transparent' },
  textInputSelectionColor: { color: '#000' },
  main: { color: '#000', backgroundColor: '#000' },
  // A missing `active` counts as inactive, so `buttonDefault({})` gives the grey text '#888'. The
  // argument itself is required because it is destructured.
  buttonDefault: ({ active }: ButtonState) => ({ color: active ? '#fff' : '#888', backgroundColor: '#000' }),
  buttonHuge: ({ active }: ButtonState) => ({
    fontSize: 18,
    fontWeight: 'bold',
    color: active ? '#fff' : '#888',
    backgroundColor: '#000',
  }),
  // Swaps black and white compared with `buttonHuge`, but inactive text has the same grey in both.
  buttonHugeContrast: ({ active }: ButtonState) => ({
    fontSize: 18,
    fontWeight: 'bold',
    color: active ? '#000' : '#888',
    backgroundColor: '#fff',
  }),
  productPrice: { color: '#000', fontSize: 15 },
  textButtonDefault: { color: '#000', fontSize: 15 },
  textButtonLarge: { color: '#000', fontSize: 18 },
  scrollCarousel: { backgroundColor: '#fff', borderColor: '#cdcdcd' },
  assistant: { backgroundColor: '#000' },
  progressBar: { color: '#000' },
  accountSettingsTitle: { fontSize: 16, color: '#000', fontWeight: 'bold' },
  activeButton: { color: '#B5B5B5' },
} as const;
