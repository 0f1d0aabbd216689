import { act, renderHook } from '@testing-library/react-native';
import { Dimensions, Platform } from 'react-native';
import { useTextZoom } from '.';

jest.unmock('.');
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

test('texts of a page follow those of the system once, since Android enlarges them by itself', () => {
  const { result, rerender } = renderHook(useTextZoom);
  const enlarge = (fontScale: number) =>
    act(() => Dimensions.set({ window: { ...Dimensions.get('window'), fontScale } }));
  enlarge(1.35);
  expect(result.current).toBe(1.35);
  enlarge(3.1);
  expect(result.current).toBe(2);
  jest.replaceProperty(Platform, 'OS', 'android');
  rerender({});
  expect(result.current).toBe(1);
});
