import { act, renderHook } from '@testing-library/react-native';
import { useWindow, windowSize } from '.';

jest.unmock('.');

it('returns the size of the browser window, but limits the width to that of a phone', () => {
  const rootElement = document.documentElement;
  const resize = (width: number, height: number) => {
    jest.spyOn(rootElement, 'clientWidth', 'get').mockReturnValue(width);
    jest.spyOn(rootElement, 'clientHeight', 'get').mockReturnValue(height);
    act(() => void window.dispatchEvent(new Event('resize')));
  };
  resize(390, 844);
  const { result } = renderHook(useWindow);
  expect(result.current).toMatchObject({ width: 390, height: 844 });
  resize(1400, 900);
  expect(result.current).toMatchObject({ width: 430, height: 900 });
  expect(windowSize()).toMatchObject({ width: 430, height: 900 });
});
