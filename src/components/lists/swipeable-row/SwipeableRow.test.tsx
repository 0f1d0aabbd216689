import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import Swipeable from 'react-native-gesture-handler/ReanimatedSwipeable';
import { SwipeableRow } from '.';

jest.mock('react-native-gesture-handler/ReanimatedSwipeable', () => ({
  __esModule: true,
  default({ ref, renderRightActions, onSwipeableWillClose }: any) {
    ref.current = { close: onSwipeableWillClose };
    return renderRightActions();
  },
}));

test('closes the open row when another row opens or an action is pressed', () => {
  const onPress = jest.fn();
  render(
    <>
      <SwipeableRow rightActions={[{ text: 'Remove', onPress }]} />
      <SwipeableRow rightActions={[{ text: 'Delete', onPress }]} />
      <Text>End</Text>
    </>,
  );
  const swipe = (index: number) =>
    act(() => {
      const { props } = screen.UNSAFE_getAllByType(Swipeable)[index]!;
      props.onSwipeableOpenStartDrag();
      props.onSwipeableWillOpen();
    });
  const getVisibleActions = () => ['Remove', 'Delete'].filter((text) => screen.queryByText(text));
  expect(getVisibleActions()).toEqual([]);
  swipe(0);
  expect(getVisibleActions()).toEqual(['Remove']);
  swipe(1);
  expect(getVisibleActions()).toEqual(['Delete']);
  fireEvent.press(screen.getByText('Delete'));
  expect([getVisibleActions(), onPress.mock.calls.length]).toEqual([[], 1]);
});
