/*
 * Tests account changes on a simulated phone: profile edits, password, language and photo. Each
 * test starts its own phone from a link and finds controls by role and label, while dev endpoints
 * change records or end the session without the app's involvement.
 */
import { startPhone } from './phone';

test('keeps profile edits when a customer with an expired session signs in again to save them', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/user' });
  await phone.press('button', 'Personal details');
  await phone.press('button', 'Edit');
  await phone.type('First Name', 'Ada');
  // Changes the email on the server while the form is open. The test later expects both this email
  // and the typed first name, so saving must not write the form's old email back.
  await phone.callDevEndpoint('PUT', 'records/users/1', { email: 'new@example.com' });
  await phone.callDevEndpoint('POST', 'sign_out');
  await phone.press('button', 'Update');
  await phone.see('Please sign in again.');
  await phone.press('button', 'OK');
  // Skips the first sign-in. The edits must survive this and still be there for the second Update.
  await phone.press('button', 'Skip');
  await phone.press('button', 'Update');
  await phone.signInBySms();
  await phone.waitForRoute('EditProfile');
  await phone.press('button', 'Update');
  await phone.see('Ada Member');
  await phone.see('new@example.com');

  await phone.press('button', 'Change Password');
  await phone.type('Current Password', 'not this one');
  await phone.type('New Password', 'long enough');
  await phone.type('Confirm New Password', 'long enough');
  await phone.press('button', 'Done');
  await phone.see('This password is wrong.');
  await phone.type('Current Password', 'shop-server');
  await phone.press('button', 'Done');

  await phone.press('button', 'Sign Out');
  await phone.waitForRoute('Home');
  expect(phone.getState().login.auth.token).toBeNull();
});

test('switches to the selected language after a restart', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/user' });
  await phone.press('button', /^Language Preference/);
  await phone.press('radio', '繁體中文');
  await phone.press('button', 'Confirm');
  await phone.press('button', 'Restart Now');
  // Restart Now only leaves a request on the native side, so the test waits for it and then
  // restarts the phone itself.
  await phone.waitFor(() => expect(phone.native.isRestartRequested).toBe(true));
  await phone.restart();
  await phone.find('tab', '主頁');
});

test('scales down a profile photo before the upload', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/development?section=customers' });
  await phone.press('button', 'Change Avatar');
  await phone.press('radio', 'Take Photo');
  await phone.waitFor(async () => {
    // The uploaded photo's URL answers with its dimensions as text, so no image has to be decoded.
    const response = await fetch(phone.getState().userProfile.user.avatarImage?.large ?? '');
    expect(await response.text()).toBe('750x1000');
  });
});
