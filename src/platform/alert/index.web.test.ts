import { alertQueue, setDefaultButton, showAlert } from '.';

jest.unmock('.');

it('shows one alert after the other and runs the handler once its alert has closed', async () => {
  setDefaultButton(() => '好');
  const changed = jest.fn();
  const stop = alertQueue.subscribe(changed);
  const open: (string | undefined)[] = [];
  showAlert({
    title: 'Leave?',
    buttons: [{ text: 'No' }, { text: 'Yes', onPress: () => open.push(alertQueue.current()?.title) }],
  });
  showAlert({ title: 'Failed' });

  expect(alertQueue.current()).toEqual({ title: 'Leave?', buttons: ['No', 'Yes'] });
  alertQueue.answer(1);
  await null;
  expect(open).toEqual(['Failed']);
  expect(alertQueue.current()).toEqual({ title: 'Failed', buttons: ['好'] });
  alertQueue.answer(0);
  expect(alertQueue.current()).toBeNull();
  expect(changed).toHaveBeenCalledTimes(4);
  stop();
});
