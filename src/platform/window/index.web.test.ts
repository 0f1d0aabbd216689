import { act, renderHook } from '@testing-library/react-native';
import { useWindow, windowSize } from '.';

jest.unmock('.');

it('follows the window, but stays as narrow as a phone', () => {
  const page = document.documentElement;
  const resize = (width: number, height: number) => {
    jest.spyOn(page, 'clientWidth', 'get').mockReturnValue(width);
    jest.spyOn(page, 'clientHeight', 'get').mockReturnValue(height);
    act(() => void window.dispatchEvent(new Event('resize')));
  };
  resize(390, 844);
  const { result } = renderHook(useWindow);
  expect(result.current).toMatchObject({ width: 390, height: 844 });
  resize(1400, 900);
  expect(result.current).toMatchObject({ width: 430, height: 900 });
  expect(windowSize()).toMatchObject({ width: 430, height: 900 });
});
