import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { DatePicker } from '.';

jest.unmock('.');
const mockSupports = jest.fn(() => false);
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true, CSS: { supports: mockSupports } });

const container = document.body.appendChild(document.createElement('div'));
const root = createRoot(container);
const onPick = jest.fn();
const onClose = jest.fn();

/**
 * Opens the picker with the value 5 March, 23:30 local time. In time zones west of UTC, the UTC date is
 * already 6 March.
 */
async function openPicker() {
  jest.clearAllMocks();
  await act(async () => root.render(null));
  await act(async () =>
    root.render(
      <DatePicker
        open
        value={new Date(1990, 2, 5, 23, 30)}
        minimum={new Date(1900, 0, 1)}
        maximum={new Date(2006, 0, 1)}
        locale="en-HK"
        onPick={onPick}
        onClose={onClose}
      />,
    ),
  );
  return container.querySelector('input')!;
}

const changeDate = (field: HTMLInputElement, text: string) =>
  act(async () => {
    const { set } = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!;
    set!.call(field, text);
    field.dispatchEvent(new Event('input', { bubbles: true }));
  });
const pressKey = (field: HTMLInputElement, key: string) =>
  act(
    async () =>
      void field.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true })),
  );

it('reports a day as soon as it is selected in the calendar', async () => {
  const field = await openPicker();
  expect(field.value).toBe('1990-03-05');
  await changeDate(field, '1990-01-01');
  expect(onPick).toHaveBeenCalledWith(new Date(1990, 0, 1));
  expect(onClose).not.toHaveBeenCalled();
});

it('reports a typed day only after Enter', async () => {
  const field = await openPicker();
  for (const text of ['', '0001-03-05', '1991-03-05']) {
    await pressKey(field, '1');
    await changeDate(field, text);
  }
  expect(onPick).not.toHaveBeenCalled();
  await pressKey(field, 'Enter');
  expect(onPick.mock.calls).toEqual([[new Date(1991, 2, 5)]]);
});

it('reports the selected day of the iOS spinner on blur, or no day if the field was cleared', async () => {
  mockSupports.mockReturnValue(true);
  const spinnerField = await openPicker();
  for (const text of ['1989-03-05', '1988-03-05', '1988-12-28']) await changeDate(spinnerField, text);
  expect(onPick).not.toHaveBeenCalled();
  await act(async () => spinnerField.blur());
  expect(onPick.mock.calls).toEqual([[new Date(1988, 11, 28)]]);

  const clearedField = await openPicker();
  for (const text of ['1988-03-05', '']) await changeDate(clearedField, text);
  await act(async () => clearedField.blur());
  expect([onPick.mock.calls.length, onClose.mock.calls.length]).toEqual([0, 1]);
  mockSupports.mockReturnValue(false);
});

it('reports the initial day if Enter is pressed without a change', async () => {
  await pressKey(await openPicker(), 'Enter');
  expect(onPick).toHaveBeenCalledWith(new Date(1990, 2, 5));
});

it('closes without reporting a day on Escape, or on blur with an invalid day', async () => {
  await pressKey(await openPicker(), 'Escape');
  expect(onClose).toHaveBeenCalledTimes(1);
  const field = await openPicker();
  await changeDate(field, '2020-01-01');
  await act(async () => field.blur());
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(onPick).not.toHaveBeenCalled();
});
