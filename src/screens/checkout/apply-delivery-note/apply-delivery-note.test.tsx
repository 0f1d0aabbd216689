/*
 * Checks that a failed save keeps the modal open for another try and that a successful one closes
 * it. The mock doesn't answer by itself, so the test decides the result through the callback that
 * it receives as its second argument.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { renderScreen } from '@/navigation/render-screen';

test('stays open until the delivery note has been saved', async () => {
  const onApplyDeliveryNote = jest.fn();
  const { navigator } = await renderScreen('ApplyDeliveryNoteModal', {
    defaultValue: 'Ring',
    onApplyDeliveryNote,
  });
  // Matches the button only while it is enabled, so the second press also proves that a failure
  // unlocks it.
  const save = () => fireEvent.press(screen.getByRole('button', { name: 'Save', disabled: false }));
  const finishSaving = (succeeded: boolean) =>
    act(async () => onApplyDeliveryNote.mock.lastCall[1](succeeded));

  const field = await screen.findByDisplayValue('Ring');
  save();
  await finishSaving(false);
  fireEvent.changeText(field, ' Knock ');
  save();
  await finishSaving(true);
  expect(onApplyDeliveryNote.mock.calls.map(([note]) => note)).toEqual(['Ring', ' Knock ']);
  await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1), { timeout: 20_000 });
});
