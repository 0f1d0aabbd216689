import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { DatePicker } from '.';

jest.unmock('.');
const supports = jest.fn(() => false);
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true, CSS: { supports } });

const page = document.body.appendChild(document.createElement('div'));
const root = createRoot(page);
const onPick = jest.fn();
const onClose = jest.fn();

/** Opens the picker on the evening of 5 March, which is another day in UTC for half of the world. */
async function open() {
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
  return page.querySelector('input')!;
}

const choose = (field: HTMLInputElement, text: string) =>
  act(async () => {
    const { set } = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!;
    set!.call(field, text);
    field.dispatchEvent(new Event('input', { bubbles: true }));
  });
const press = (field: HTMLInputElement, key: string) =>
  act(
    async () =>
      void field.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true })),
  );

it('reports a day chosen in the calendar at once, as a local day', async () => {
  const field = await open();
  expect(field.value).toBe('1990-03-05');
  await choose(field, '1990-01-01');
  expect(onPick).toHaveBeenCalledWith(new Date(1990, 0, 1));
  expect(onClose).not.toHaveBeenCalled();
});

it('waits with a typed day until it is finished', async () => {
  const field = await open();
  for (const text of ['', '0001-03-05', '1991-03-05']) {
    await press(field, '1');
    await choose(field, text);
  }
  expect(onPick).not.toHaveBeenCalled();
  await press(field, 'Enter');
  expect(onPick.mock.calls).toEqual([[new Date(1991, 2, 5)]]);
});

it('takes the last day of an iPhone’s wheels when the focus leaves, and none once it is cleared', async () => {
  supports.mockReturnValue(true);
  const turned = await open();
  for (const text of ['1989-03-05', '1988-03-05', '1988-12-28']) await choose(turned, text);
  expect(onPick).not.toHaveBeenCalled();
  await act(async () => turned.blur());
  expect(onPick.mock.calls).toEqual([[new Date(1988, 11, 28)]]);

  const cleared = await open();
  for (const text of ['1988-03-05', '']) await choose(cleared, text);
  await act(async () => cleared.blur());
  expect([onPick.mock.calls.length, onClose.mock.calls.length]).toEqual([0, 1]);
  supports.mockReturnValue(false);
});

it('takes the shown day on Enter', async () => {
  await press(await open(), 'Enter');
  expect(onPick).toHaveBeenCalledWith(new Date(1990, 2, 5));
});

it('closes without a day on Escape, and when the focus leaves', async () => {
  await press(await open(), 'Escape');
  expect(onClose).toHaveBeenCalledTimes(1);
  const field = await open();
  await choose(field, '2020-01-01');
  await act(async () => field.blur());
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(onPick).not.toHaveBeenCalled();
});
