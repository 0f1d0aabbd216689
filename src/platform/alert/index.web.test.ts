import { alertQueue, setDefaultButtonText, showAlert } from '.';

jest.unmock('.');

it('shows one alert at a time, and runs a button’s handler once its alert has closed', async () => {
  setDefaultButtonText(() => '好');
  const listener = jest.fn();
  const unsubscribe = alertQueue.subscribe(listener);
  const visibleTitles: (string | undefined)[] = [];
  showAlert({
    title: 'Leave?',
    buttons: [
      { text: 'No' },
      { text: 'Yes', onPress: () => visibleTitles.push(alertQueue.current()?.title) },
    ],
  });
  showAlert({ title: 'Failed' });

  expect(alertQueue.current()).toMatchObject({ title: 'Leave?', buttons: ['No', 'Yes'] });
  alertQueue.answer(1);
  await null;
  expect(visibleTitles).toEqual(['Failed']);
  expect(alertQueue.current()).toMatchObject({ title: 'Failed', buttons: ['好'] });
  alertQueue.answer(0);
  expect(alertQueue.current()).toBeNull();
  expect(listener).toHaveBeenCalledTimes(4);
  unsubscribe();
});
