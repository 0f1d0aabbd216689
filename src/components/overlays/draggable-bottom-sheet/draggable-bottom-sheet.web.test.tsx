import { act, createRef } from 'react';
import { createRoot } from 'react-dom/client';
import { Animated, Text } from 'react-native';
import { DraggableBottomSheet, type DraggableBottomSheetHandle } from '.';

jest.useFakeTimers();
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

test('reports when the sheet is fully open or closed, but not when the snap points change', async () => {
  const ref = createRef<DraggableBottomSheetHandle>();
  const position = new Animated.Value(0);
  let lastPosition = 0;
  position.addListener(({ value }) => {
    lastPosition = value;
  });
  const reachedEnds: string[] = [];
  const root = createRoot(document.createElement('div'));
  const getReportsAfter = async (action: () => void) => {
    await act(async () => action());
    await act(async () => jest.advanceTimersByTime(300));
    return [reachedEnds.join(), lastPosition.toFixed(2)];
  };
  const renderWithSnapPoints = (snapPoints: number[]) => () =>
    root.render(
      <DraggableBottomSheet
        ref={ref}
        snapPoints={snapPoints}
        initialSnapPoint={400}
        renderContent={<Text>Content</Text>}
        callbackNode={position}
        onOpenEnd={() => reachedEnds.push('open')}
        onCloseEnd={() => reachedEnds.push('closed')}
      />,
    );

  await getReportsAfter(renderWithSnapPoints([]));
  expect(await getReportsAfter(renderWithSnapPoints([684, 100, 400]))).toEqual(['', '0.49']);
  expect(await getReportsAfter(() => ref.current?.snapTo(0))).toEqual(['open', '0.00']);
  expect(await getReportsAfter(() => ref.current?.snapTo(1))).toEqual(['open,closed', '1.00']);
  expect(await getReportsAfter(renderWithSnapPoints([500, 90, 300]))).toEqual(['open,closed', '1.00']);
});
