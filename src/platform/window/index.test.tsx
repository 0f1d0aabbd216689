import { render } from '@testing-library/react-native';
import { SafeAreaFrameContext, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { InsetsProvider, useWindow } from '.';

jest.unmock('@/platform/window');

const seen: number[][] = [];

function Probe() {
  const { top, bottom } = useWindow().insets;
  seen.push([top, bottom]);
  return null;
}

test('a part that keeps clear of an edge says so to what it holds, and a layer above starts anew', () => {
  render(
    <SafeAreaInsetsContext.Provider value={{ top: 47, right: 0, bottom: 34, left: 0 }}>
      <InsetsProvider insets={{ bottom: 0 }}>
        <Probe />
        <InsetsProvider insets={{ top: 0 }}>
          <Probe />
          <InsetsProvider>
            <Probe />
          </InsetsProvider>
        </InsetsProvider>
      </InsetsProvider>
    </SafeAreaInsetsContext.Provider>,
  );
  expect(seen).toEqual([
    [47, 0],
    [0, 0],
    [47, 34],
  ]);
});

const widths: number[] = [];

function Width() {
  widths.push(useWindow().width);
  return null;
}

test('on an iPhone the size is that of the window, also after it has changed', () => {
  const inWindow = (width: number) => (
    <SafeAreaFrameContext.Provider value={{ x: 0, y: 0, width, height: 700 }}>
      <Width />
    </SafeAreaFrameContext.Provider>
  );
  const { rerender } = render(inWindow(380));
  rerender(inWindow(700));
  expect(widths).toEqual([380, 700]);
});
