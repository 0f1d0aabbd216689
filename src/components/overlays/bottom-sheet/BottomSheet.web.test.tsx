import { act } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { Text } from 'react-native';
import { pressBack } from '@/platform/back';
import { BottomSheet, type BottomSheetProps } from './BottomSheet';

jest.useFakeTimers();
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const onShow = jest.fn();
const onRequestClose = jest.fn();
let root: Root;

const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const show = (props: BottomSheetProps, text = 'Choose') =>
  act(async () =>
    root.render(
      <BottomSheet title="Sizes" onShow={onShow} onRequestClose={onRequestClose} {...props}>
        <Text>{text}</Text>
      </BottomSheet>,
    ),
  );
const sheet = () => document.querySelector('[role=dialog]');
const buttons = () => [...document.querySelectorAll<HTMLElement>('[role=dialog] [role=button]')];

beforeEach(() => {
  jest.clearAllMocks();
  root = createRoot(document.createElement('div'));
});
afterEach(() => act(async () => root.unmount()));

it('opens when rendered visible, reports once, and leaves closing to its owner', async () => {
  await show({ visible: true, headerRight: {} });
  await pass(290);
  expect(onShow).not.toHaveBeenCalled();
  await pass(10);
  expect(onShow).toHaveBeenCalledTimes(1);

  expect(buttons().map((button) => button.getAttribute('aria-label'))).toEqual(['Close']);
  await act(async () => buttons()[0]?.click());
  expect(pressBack()).toBe(true);
  expect(onRequestClose).toHaveBeenCalledTimes(2);
  await pass(1000);
  expect(sheet()).not.toBeNull();

  await show({ visible: false }, 'Nothing');
  // The last contents stay until it has closed, and further presses do not reach the parent.
  expect(sheet()?.textContent).toBe('SizesChoose');
  pressBack();
  expect(onRequestClose).toHaveBeenCalledTimes(2);
  await pass(300);
  await pass(0);
  expect(sheet()).toBeNull();
  expect(onShow).toHaveBeenCalledTimes(1);
});

it('finishes closing before it opens again', async () => {
  await show({ visible: true });
  await pass(300);
  await show({ visible: false });
  await pass(100);
  await show({ visible: true }, 'Again');
  await pass(190);
  expect(sheet()?.textContent).toBe('SizesChoose');
  await pass(10);
  expect(sheet()?.textContent).toBe('SizesAgain');
  await pass(300);
  expect(onShow).toHaveBeenCalledTimes(2);
});

it('ignores a `visible` that says neither', async () => {
  await show({ visible: undefined });
  expect(sheet()).toBeNull();
  await show({ visible: true, hideHeader: true });
  await show({ visible: undefined, hideHeader: true });
  await pass(1000);
  expect(sheet()?.textContent).toBe('Choose');
  expect(buttons()).toEqual([]);
});
