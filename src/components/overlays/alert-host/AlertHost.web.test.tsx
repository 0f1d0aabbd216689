import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { Pressable, Text } from 'react-native';
import { ModalLayer } from '@/components/overlays/modal-layer';
import { alertQueue, showAlert } from '@/platform/alert';
import { pressBack } from '@/platform/back';
import { AlertHost } from './AlertHost';

jest.unmock('@/platform/alert');
jest.unmock('@/platform/back');
jest.useFakeTimers();
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true });

const page = document.body.appendChild(document.createElement('div'));
const root = createRoot(page);
const show = (sheetIsOpen: boolean) =>
  act(async () => {
    root.render(
      <>
        <Pressable role="button">
          <Text>Pay</Text>
        </Pressable>
        <AlertHost />
        <ModalLayer visible={sheetIsOpen} onBack={onBack}>
          <Text>Sheet</Text>
        </ModalLayer>
      </>,
    );
    jest.runAllTimers();
  });
const onBack = jest.fn();
const focused = () => document.activeElement?.textContent;
const press = () => act(async () => (document.activeElement as HTMLElement).click());

it('shows each alert in turn above everything and returns the focus at the end', async () => {
  await show(false);
  const pay = page.querySelector<HTMLElement>('[role=button]')!;
  act(() => pay.focus());
  const confirmed = jest.fn();
  await act(async () => {
    showAlert({ title: 'Pay now?', buttons: [{ text: 'Yes', onPress: confirmed }, { text: 'No' }] });
    showAlert({ message: 'Paid' });
  });
  expect(focused()).toBe('Yes');
  expect(page.inert).toBe(true);

  // A layer that opens later stays beneath the alert and does not take its focus.
  await show(true);
  expect(focused()).toBe('Yes');
  pressBack();
  expect(alertQueue.current()).toMatchObject({ title: 'Pay now?' });

  await press();
  expect(confirmed).toHaveBeenCalledTimes(1);
  expect(focused()).toBe('OK');
  await press();
  expect(alertQueue.current()).toBeNull();

  pressBack();
  expect(onBack).toHaveBeenCalledTimes(1);
  await show(false);
  expect(page.inert).toBe(false);
  expect(document.activeElement).toBe(pay);
});
