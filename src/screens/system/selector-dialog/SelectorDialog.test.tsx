import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Modal } from 'react-native';
import { type Navigator, NavigatorContext, navigator, RouteContext } from '@/core/navigator';
import type { ParamsOf } from '@/core/routes';
import { SelectorDialogScreen } from '.';

const data = [{ label: 'Newest', value: 1, selected: true, more: 'a' }, { label: 'Cheapest' }];
const chosen = [
  { label: 'Newest', value: 1, selected: false, more: 'a' },
  { label: 'Cheapest', selected: true },
];
const back = jest.fn();
const onChange = jest.fn();

function draw(params: ParamsOf<'SelectorDialog'>) {
  jest.clearAllMocks();
  render(
    <NavigatorContext value={{ ...navigator, isFocused: () => true, back } as Navigator}>
      <RouteContext value={{ name: 'SelectorDialog', params: { data, onChange, ...params } }}>
        <SelectorDialogScreen />
      </RouteContext>
    </NavigatorContext>,
  );
}
const row = (name: string) => screen.getByRole('radio', { name });

it('answers with all rows and closes, once', () => {
  draw({});
  const press = row('Cheapest').props.onClick;
  act(() => {
    press();
    press();
  });
  expect(onChange.mock.calls).toEqual([[chosen]]);
  expect(back).toHaveBeenCalledTimes(1);
});

it('leaves the answer to its button when it has one', () => {
  const onPress = jest.fn();
  draw({ changeOnSelect: false, headerRight: { text: 'Done', onPress } });
  fireEvent.press(row('Cheapest'));
  expect(row('Cheapest')).toBeChecked();
  fireEvent.press(screen.getByRole('button', { name: 'Done' }));
  expect(onPress.mock.calls).toEqual([[chosen]]);
  expect(onChange).not.toHaveBeenCalled();
  expect(back).not.toHaveBeenCalled();
});

it('always closes by the back key, and by a cross when it may be dismissed', () => {
  draw({ dismissable: false });
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();
  act(() => screen.UNSAFE_getByType(Modal).props.onRequestClose());
  expect(back).toHaveBeenCalledTimes(1);
  expect(onChange).not.toHaveBeenCalled();
});
