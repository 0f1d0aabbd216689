import { render } from '@testing-library/react-native';
import { SafeAreaFrameContext, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { InsetsProvider, useWindow } from '.';

jest.unmock('@/platform/window');

const renderedInsets: number[][] = [];

function InsetsProbe() {
  const { top, bottom } = useWindow().insets;
  renderedInsets.push([top, bottom]);
  return null;
}

test("overrides the insets for child components, or restores the window's insets if `insets` is missing", () => {
  render(
    <SafeAreaInsetsContext.Provider value={{ top: 47, right: 0, bottom: 34, left: 0 }}>
      <InsetsProvider insets={{ bottom: 0 }}>
        <InsetsProbe />
        <InsetsProvider insets={{ top: 0 }}>
          <InsetsProbe />
          <InsetsProvider>
            <InsetsProbe />
          </InsetsProvider>
        </InsetsProvider>
      </InsetsProvider>
    </SafeAreaInsetsContext.Provider>,
  );
  expect(renderedInsets).toEqual([
    [47, 0],
    [0, 0],
    [47, 34],
  ]);
});

const renderedWidths: number[] = [];

function WidthProbe() {
  renderedWidths.push(useWindow().width);
  return null;
}

test('returns the new width on iOS after the window has been resized', () => {
  const createWindow = (width: number) => (
    <SafeAreaFrameContext.Provider value={{ x: 0, y: 0, width, height: 700 }}>
      <WidthProbe />
    </SafeAreaFrameContext.Provider>
  );
  const { rerender } = render(createWindow(380));
  rerender(createWindow(700));
  expect(renderedWidths).toEqual([380, 700]);
});
