/*
 * Checks the factor that `useTextZoom` returns as the font scale and then the platform change.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Dimensions, Platform } from 'react-native';
import { useTextZoom } from '.';

jest.unmock('.');
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

test("zooms text only on iOS, because Android's web view applies the system's text size itself", () => {
  const { result, rerender } = renderHook(useTextZoom);
  const setFontScale = (fontScale: number) =>
    act(() => Dimensions.set({ window: { ...Dimensions.get('window'), fontScale } }));
  setFontScale(1.35);
  expect(result.current).toBe(1.35);
  // The limit applies here: Math.min(3.1, 2) is 2.
  setFontScale(3.1);
  expect(result.current).toBe(2);
  // The font scale is still 3.1, so a result of 1 shows that Android ignores it.
  jest.replaceProperty(Platform, 'OS', 'android');
  rerender({});
  expect(result.current).toBe(1);
});
