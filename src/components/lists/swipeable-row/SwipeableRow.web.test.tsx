import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { PanResponder, type PanResponderCallbacks, Text, View } from 'react-native';
import { SwipeableRow } from '.';

jest.useFakeTimers();
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

/** The rows' gesture handlers, in render order. */
const rows: PanResponderCallbacks[] = [];
jest.spyOn(PanResponder, 'create').mockImplementation((callbacks) => {
  rows.push(callbacks);
  return { panHandlers: {} as never, getInteractionHandle: () => undefined };
});

function swipe(row: number, dx: number, dy = 0, vx = 0) {
  const [event, gesture] = [{} as never, { dx, dy, vx } as never];
  const { onMoveShouldSetPanResponderCapture, onPanResponderGrant, onPanResponderRelease } = rows[row]!;
  if (!onMoveShouldSetPanResponderCapture?.(event, gesture)) return;
  act(() => onPanResponderGrant?.(event, gesture));
  act(() => onPanResponderRelease?.(event, gesture));
  act(() => jest.advanceTimersByTime(300));
}

test('a swipe to the left shows the actions of one row at a time, and an action closes it', () => {
  const onPress = jest.fn();
  const page = document.body.appendChild(document.createElement('div'));
  act(() =>
    createRoot(page).render(
      <View>
        {['Remove', 'Delete'].map((text) => (
          <SwipeableRow key={text} rightActions={[{ text, onPress }]}>
            <Text>Row</Text>
          </SwipeableRow>
        ))}
      </View>,
    ),
  );
  const shown = () => ['Remove', 'Delete'].filter((text) => page.textContent?.includes(text));
  for (const [dx, dy] of [
    [-60, 90],
    [60, 0],
    [-20, 0],
  ]) {
    swipe(0, dx!, dy);
    expect(shown()).toEqual([]);
  }
  swipe(0, -60);
  expect(shown()).toEqual(['Remove']);
  swipe(1, -20, 0, -1);
  expect(shown()).toEqual(['Delete']);
  act(() => page.querySelector('button')?.click());
  expect([shown(), onPress.mock.calls.length]).toEqual([[], 1]);
});
