import { act, fireEvent, screen } from '@testing-library/react-native';
import { Modal } from 'react-native';
import type { ParamsOf } from '@/core/routes';
import { renderScreen } from '@/navigation/render-screen';

const data = [{ label: 'Newest', value: 1, selected: true, more: 'a' }, { label: 'Cheapest' }];
const chosen = [
  { label: 'Newest', value: 1, selected: false, more: 'a' },
  { label: 'Cheapest', selected: true },
];
const back = jest.fn();
const onChange = jest.fn();

function open(params: ParamsOf<'SelectorDialog'>) {
  jest.clearAllMocks();
  return renderScreen('SelectorDialog', { data, onChange, ...params }, { back });
}
const row = (name: string) => screen.getByRole('radio', { name });

it('answers with all rows and closes, once', async () => {
  await open({});
  const press = row('Cheapest').props.onClick;
  act(() => {
    press();
    press();
  });
  expect(onChange.mock.calls).toEqual([[chosen]]);
  expect(back).toHaveBeenCalledTimes(1);
});

it('leaves the answer to its button when it has one', async () => {
  const onPress = jest.fn();
  await open({ changeOnSelect: false, headerRight: { text: 'Done', onPress } });
  fireEvent.press(row('Cheapest'));
  expect(row('Cheapest')).toBeChecked();
  fireEvent.press(screen.getByRole('button', { name: 'Done' }));
  expect(onPress.mock.calls).toEqual([[chosen]]);
  expect(onChange).not.toHaveBeenCalled();
  expect(back).not.toHaveBeenCalled();
});

it('always closes by the back key, and by a cross when it may be dismissed', async () => {
  await open({ dismissable: false });
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();
  act(() => screen.UNSAFE_getByType(Modal).props.onRequestClose());
  expect(back).toHaveBeenCalledTimes(1);
  expect(onChange).not.toHaveBeenCalled();
});
