import { act, createRef } from 'react';
import { createRoot } from 'react-dom/client';
import { Animated, Text } from 'react-native';
import { DraggableBottomSheet, type DraggableBottomSheetHandle } from '.';

jest.useFakeTimers();
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

test('the panel reports its position and its ends, but not when it only follows new heights', async () => {
  const ref = createRef<DraggableBottomSheetHandle>();
  const position = new Animated.Value(0);
  let latest = 0;
  position.addListener(({ value }) => {
    latest = value;
  });
  const ends: string[] = [];
  const root = createRoot(document.createElement('div'));
  const after = async (action: () => void) => {
    await act(async () => action());
    await act(async () => jest.advanceTimersByTime(300));
    return [ends.join(), latest.toFixed(2)];
  };
  const withHeights = (snapPoints: number[]) => () =>
    root.render(
      <DraggableBottomSheet
        ref={ref}
        snapPoints={snapPoints}
        initialSnapPoint={400}
        renderContent={<Text>Content</Text>}
        callbackNode={position}
        onOpenEnd={() => ends.push('open')}
        onCloseEnd={() => ends.push('closed')}
      />,
    );

  await after(withHeights([]));
  expect(await after(withHeights([684, 100, 400]))).toEqual(['', '0.49']);
  expect(await after(() => ref.current?.snapTo(0))).toEqual(['open', '0.00']);
  expect(await after(() => ref.current?.snapTo(1))).toEqual(['open,closed', '1.00']);
  expect(await after(withHeights([500, 90, 300]))).toEqual(['open,closed', '1.00']);
});
