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

const container = document.body.appendChild(document.createElement('div'));
const root = createRoot(container);
const renderApp = (isSheetOpen: boolean) =>
  act(async () => {
    root.render(
      <>
        <Pressable role="button">
          <Text>Pay</Text>
        </Pressable>
        <AlertHost />
        <ModalLayer visible={isSheetOpen} onSheetBack={onBack}>
          <Text>Sheet</Text>
        </ModalLayer>
      </>,
    );
    jest.runAllTimers();
  });
const onBack = jest.fn();
const getFocusedText = () => document.activeElement?.textContent;
const pressFocusedButton = () => act(async () => (document.activeElement as HTMLElement).click());

it('shows queued alerts one by one above all layers, then restores the focus', async () => {
  await renderApp(false);
  const payButton = container.querySelector<HTMLElement>('[role=button]')!;
  act(() => payButton.focus());
  const onConfirm = jest.fn();
  await act(async () => {
    showAlert({ title: 'Pay now?', buttons: [{ text: 'Yes', onPress: onConfirm }, { text: 'No' }] });
    showAlert({ message: 'Paid' });
  });
  expect(getFocusedText()).toBe('Yes');
  expect(container.inert).toBe(true);

  // A layer that opens later stays below the alert and does not take the focus from the alert.
  await renderApp(true);
  expect(getFocusedText()).toBe('Yes');
  pressBack();
  expect(alertQueue.current()).toMatchObject({ title: 'Pay now?' });

  await pressFocusedButton();
  expect(onConfirm).toHaveBeenCalledTimes(1);
  expect(getFocusedText()).toBe('OK');
  await pressFocusedButton();
  expect(alertQueue.current()).toBeNull();

  pressBack();
  expect(onBack).toHaveBeenCalledTimes(1);
  await renderApp(false);
  expect(container.inert).toBe(false);
  expect(document.activeElement).toBe(payButton);
});
