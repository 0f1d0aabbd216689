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

test('one row at a time offers its actions, and an action closes it', () => {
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
  const shown = () => ['Remove', 'Delete'].filter((text) => screen.queryByText(text));
  expect(shown()).toEqual([]);
  swipe(0);
  expect(shown()).toEqual(['Remove']);
  swipe(1);
  expect(shown()).toEqual(['Delete']);
  fireEvent.press(screen.getByText('Delete'));
  expect([shown(), onPress.mock.calls.length]).toEqual([[], 1]);
});
