import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { PanResponder, type PanResponderCallbacks, Text, View } from 'react-native';
import { SwipeableRow } from '.';

jest.useFakeTimers();
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

/** Each row's gesture handlers, in render order. */
const rowHandlers: PanResponderCallbacks[] = [];
jest.spyOn(PanResponder, 'create').mockImplementation((callbacks) => {
  rowHandlers.push(callbacks);
  return { panHandlers: {} as never, getInteractionHandle: () => undefined };
});

function swipe(rowIndex: number, dx: number, dy = 0, vx = 0) {
  const [event, gesture] = [{} as never, { dx, dy, vx } as never];
  const { onMoveShouldSetPanResponderCapture, onPanResponderGrant, onPanResponderRelease } =
    rowHandlers[rowIndex]!;
  if (!onMoveShouldSetPanResponderCapture?.(event, gesture)) return;
  act(() => onPanResponderGrant?.(event, gesture));
  act(() => onPanResponderRelease?.(event, gesture));
  act(() => jest.advanceTimersByTime(300));
}

test('closes the open row when another row is swiped or an action is pressed', () => {
  const onPress = jest.fn();
  const container = document.body.appendChild(document.createElement('div'));
  act(() =>
    createRoot(container).render(
      <View>
        {['Remove', 'Delete'].map((text) => (
          <SwipeableRow key={text} rightActions={[{ text, onPress }]}>
            <Text>Row</Text>
          </SwipeableRow>
        ))}
      </View>,
    ),
  );
  const getVisibleActions = () =>
    ['Remove', 'Delete'].filter((text) => container.textContent?.includes(text));
  for (const [dx, dy] of [
    [-60, 90],
    [60, 0],
    [-20, 0],
  ]) {
    swipe(0, dx!, dy);
    expect(getVisibleActions()).toEqual([]);
  }
  swipe(0, -60);
  expect(getVisibleActions()).toEqual(['Remove']);
  swipe(1, -20, 0, -1);
  expect(getVisibleActions()).toEqual(['Delete']);
  act(() => container.querySelector('button')?.click());
  expect([getVisibleActions(), onPress.mock.calls.length]).toEqual([[], 1]);
});
