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

const advanceTime = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const renderSheet = (props: BottomSheetProps, text = 'Choose') =>
  act(async () =>
    root.render(
      <BottomSheet title="Sizes" onShow={onShow} onRequestClose={onRequestClose} {...props}>
        <Text>{text}</Text>
      </BottomSheet>,
    ),
  );
const findSheet = () => document.querySelector('[role=dialog]');
const getButtons = () => [...document.querySelectorAll<HTMLElement>('[role=dialog] [role=button]')];

beforeEach(() => {
  jest.clearAllMocks();
  root = createRoot(document.createElement('div'));
});
afterEach(() => act(async () => root.unmount()));

it('stays open until `visible` is false', async () => {
  await renderSheet({ visible: true, headerRight: {} });
  await advanceTime(290);
  expect(onShow).not.toHaveBeenCalled();
  await advanceTime(10);
  expect(onShow).toHaveBeenCalledTimes(1);

  expect(getButtons().map((button) => button.getAttribute('aria-label'))).toEqual(['Close']);
  await act(async () => getButtons()[0]?.click());
  expect(pressBack()).toBe(true);
  expect(onRequestClose).toHaveBeenCalledTimes(2);
  await advanceTime(1000);
  expect(findSheet()).not.toBeNull();

  await renderSheet({ visible: false }, 'Nothing');
  // The sheet shows its last content until it has closed, but the back key no longer calls `onRequestClose`.
  expect(findSheet()?.textContent).toBe('SizesChoose');
  pressBack();
  expect(onRequestClose).toHaveBeenCalledTimes(2);
  await advanceTime(300);
  await advanceTime(0);
  expect(findSheet()).toBeNull();
  expect(onShow).toHaveBeenCalledTimes(1);
});

it('finishes closing before it reopens', async () => {
  await renderSheet({ visible: true });
  await advanceTime(300);
  await renderSheet({ visible: false });
  await advanceTime(100);
  await renderSheet({ visible: true }, 'Again');
  await advanceTime(190);
  expect(findSheet()?.textContent).toBe('SizesChoose');
  await advanceTime(10);
  expect(findSheet()?.textContent).toBe('SizesAgain');
  await advanceTime(300);
  expect(onShow).toHaveBeenCalledTimes(2);
});

it('stays open or closed while `visible` is undefined', async () => {
  await renderSheet({ visible: undefined });
  expect(findSheet()).toBeNull();
  await renderSheet({ visible: true, hideHeader: true });
  await renderSheet({ visible: undefined, hideHeader: true });
  await advanceTime(1000);
  expect(findSheet()?.textContent).toBe('Choose');
  expect(getButtons()).toEqual([]);
});
