/*
 * Opens the selector dialog through its route, with `back` and `onChange` mocked, and checks who
 * receives the rows and when the dialog closes.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Modal } from 'react-native';
import type { ParamsOf } from '@/core/routes';
import { renderScreen } from '@/navigation/render-screen';

/**
 * The rows have different fields, to show that a selection changes `selected` and leaves the other
 * fields alone.
 */
const initialRows = [{ label: 'Newest', value: 1, selected: true, more: 'a' }, { label: 'Cheapest' }];
const rowsAfterSelection = [
  { label: 'Newest', value: 1, selected: false, more: 'a' },
  { label: 'Cheapest', selected: true },
];
const back = jest.fn();
const onChange = jest.fn();

function renderDialog(params: ParamsOf<'SelectorDialog'>) {
  // The tests share the mocks, so calls from an earlier test must be cleared.
  jest.clearAllMocks();
  return renderScreen('SelectorDialog', { data: initialRows, onChange, ...params }, { back });
}
const getRow = (name: string) => screen.getByRole('radio', { name });

it('calls `onChange` and closes only once if a row is pressed twice', async () => {
  await renderDialog({});
  // Keeps one handler and calls it twice within a single `act`, so the second press happens before
  // a new render could disable the row.
  const press = getRow('Cheapest').props.onClick;
  act(() => {
    press();
    press();
  });
  expect(onChange.mock.calls).toEqual([[rowsAfterSelection]]);
  expect(back).toHaveBeenCalledTimes(1);
});

it("passes the rows to the header button's `onPress`, not to `onChange`, if `changeOnSelect` is false", async () => {
  const onPress = jest.fn();
  await renderDialog({ changeOnSelect: false, headerRight: { text: 'Done', onPress } });
  // This press must be rendered before 'Done' is pressed, because the header button passes on the
  // rows of the latest render.
  fireEvent.press(getRow('Cheapest'));
  expect(getRow('Cheapest')).toBeChecked();
  fireEvent.press(screen.getByRole('button', { name: 'Done' }));
  expect(onPress.mock.calls).toEqual([[rowsAfterSelection]]);
  expect(onChange).not.toHaveBeenCalled();
  expect(back).not.toHaveBeenCalled();
});

it('closes when the back key is pressed, even if `dismissable` is false', async () => {
  await renderDialog({ dismissable: false });
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();
  // Calls the handler that React Native runs for Android's back button.
  act(() => screen.UNSAFE_getByType(Modal).props.onRequestClose());
  expect(back).toHaveBeenCalledTimes(1);
  expect(onChange).not.toHaveBeenCalled();
});
