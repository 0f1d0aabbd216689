/*
 * Follows a member through returning an ordered item and through opening the reservations from a
 * link.
 */
import { startPhone } from './phone';

test('lists a new return with its reason and remarks', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/user/orders/121' });
  await phone.press('button', 'Return Items');
  await phone.press('button', /check our steps/);
  await phone.see('Pack your products unworn');
  await phone.goBack();
  // The help page must be gone before the form is filled in, so that the next presses reach the
  // form.
  await phone.waitUntilGone('Pack your products unworn');

  await phone.press('radio', 'Yes');
  await phone.press('button', /^Return Reason/);
  await phone.press('radio', 'It is damaged');
  await phone.type('Remarks', 'The zip sticks');
  await phone.press('button', 'CONFIRM');
  await phone.press('button', 'View Returns');
  // Both the typed remark and the selected reason must come back in the list.
  await phone.see('Remarks: The zip sticks');
  await phone.see('Reason Of Return: It is damaged');
});

test('opens the reservations from a link', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/user/reservations' });
  await phone.see('This Week');
  await phone.find('link', /Attended/);
});
