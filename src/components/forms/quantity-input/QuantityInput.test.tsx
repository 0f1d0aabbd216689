/*
 * Checks the quantity input's buttons, picker and dialog with one shared `onChange` mock. No test
 * passes a reported quantity back, so each press starts from the `value` in the props. For the
 * dialog, a stub navigator records the route and its params instead of opening anything.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type Navigator, NavigatorContext } from '@/core/navigator';
import { QuantityInput, type QuantityInputProps } from './QuantityInput';

jest.useFakeTimers();

const onChange = jest.fn();
/**
 * Returns null for a missing button instead of throwing, so that a test can check that the minus
 * button is absent.
 */
const findButton = (name: 'Less' | 'More') => screen.queryByRole('button', { name });
const pressButton = (name: 'Less' | 'More') => fireEvent.press(findButton(name)!);
beforeEach(() => jest.clearAllMocks());

// In the first row, both presses start from 9: minus gives 6, and plus gives 12, which is limited
// to 10. In the next two rows, the quantity is at a limit, so one button does nothing.
test.each<[QuantityInputProps, number[]]>([
  [{ value: 9, max: 10, step: 3 }, [6, 10]],
  [{ value: 1, min: 1 }, [2]],
  [{ value: 3, max: 3 }, [2]],
  [{ value: 3, readOnly: true }, []],
  [{ value: 3, disabled: true }, []],
])('reports only allowed quantity changes (props: %j)', (props, reportedQuantities) => {
  render(<QuantityInput {...props} onChange={onChange} />);
  pressButton('Less');
  pressButton('More');
  expect(onChange.mock.calls.flat()).toEqual(reportedQuantities);
});

test('shows only the plus button on an inline input while the quantity is 0', () => {
  render(<QuantityInput inline step={2} onChange={onChange} />);
  expect([findButton('Less'), screen.queryByText('0')]).toEqual([null, null]);
  pressButton('More');
  expect(onChange).toHaveBeenCalledWith(2);
});

test('lists the quantities from min to max in the picker', () => {
  const { rerender } = render(
    <QuantityInput valueEditMode="picker" value={1} min={1} max={5} step={2} onChange={onChange} />,
  );
  fireEvent.press(screen.getByText('1'));
  // The options are 1, 3 and 5.
  expect(screen.getAllByRole('radio')).toHaveLength(3);
  fireEvent.press(screen.getByRole('radio', { name: '5' }));
  expect(onChange.mock.calls).toEqual([[5]]);
  act(() => jest.advanceTimersByTime(500));
  // With `max` below `min`, the picker still has to offer one option, the minimum.
  rerender(<QuantityInput valueEditMode="picker" value={1} min={1} max={0} />);
  fireEvent.press(screen.getByText('1'));
  expect(screen.getAllByRole('radio')).toHaveLength(1);
});

test('opens a dialog for typing the quantity, unless the input is read-only', () => {
  const navigate = jest.fn();
  const createInput = (readOnly: boolean) => (
    <NavigatorContext.Provider value={{ navigate } as unknown as Navigator}>
      <QuantityInput valueEditMode="input" value={2} max={4} readOnly={readOnly} onChange={onChange} />
    </NavigatorContext.Provider>
  );
  const { rerender } = render(createInput(true));
  fireEvent.press(screen.getByText('2'));
  expect(navigate).not.toHaveBeenCalled();
  rerender(createInput(false));
  fireEvent.press(screen.getByText('2'));
  const [route, params] = navigate.mock.calls[0];
  // Match only some of the params, because they also contain `onUpdate`, which is called below in
  // place of the dialog.
  expect([route, params]).toMatchObject([
    'ModalDialog',
    { key: 'quantityValueInput', value: 2, min: 0, max: 4 },
  ]);
  params.onUpdate(3);
  expect(onChange).toHaveBeenCalledWith(3);
});
