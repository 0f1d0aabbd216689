/*
 * Tests sheets, date pickers and alerts on the app's development screen, on Android or iOS
 * depending on os. waitForDatePicker hides the difference between the two: it returns Android's
 * native picker or wraps the iOS component in an object with the same members. After a selection
 * on iOS, the tests also go back before they look at the date button again.
 */
import { setDeviceTimeZone } from '@/core/time-zone-testing';
import { getPickerDay, getPickerTimestamp } from './harness/system-calendar';
import { os, type Phone, startPhone } from './phone';

/** Waits for the system date picker. Returns its selected day and a function that selects another day. */
const waitForDatePicker = (phone: Phone) =>
  phone.waitFor(() => {
    // The rejection tells waitFor that no picker is open yet. On iOS, UNSAFE_getByType throws in
    // the same situation.
    if (os === 'android')
      return phone.native.datePicker ?? Promise.reject(new Error('No date picker is open.'));
    const picker = phone.getScreen().UNSAFE_getByType('RNDateTimePicker' as never);
    const { date } = picker.props;
    // openCount is fixed here so that tests can use the same expectation on both systems. It can
    // only differ on Android.
    return {
      day: getPickerDay(date),
      openCount: 1,
      selectDay(day: string) {
        phone.fireEvent(picker, 'change', { nativeEvent: { timestamp: getPickerTimestamp(day, date) } });
      },
    };
  });

test('closes a sheet on the development screen with the back button', async () => {
  const phone = await startPhone({ link: '/development' });
  await phone.see('My Benefits');
  await phone.press('button', 'Short');
  await phone.see('Sort By');
  await phone.goBack();
  await phone.waitUntilGone('Sort By');
});

test('applies the selected date even if the screen re-renders while the date picker is open', async () => {
  const phone = await startPhone({ link: '/development?section=pickers' });
  await phone.press('button', '20/5/1990');
  // Switching the language and back re-renders the screen while the picker is open. The count
  // below must still be 1, so a re-render must not open the picker again.
  if (os === 'android') {
    await phone.press('button', 'zh-HK');
    await phone.press('button', 'en-HK');
  }
  const datePicker = await waitForDatePicker(phone);
  expect(datePicker.openCount).toBe(1);
  datePicker.selectDay('1991-02-03');
  if (os === 'ios') await phone.goBack();
  await phone.find('button', '3/2/1991');
});

test.each(['Asia/Hong_Kong', 'Asia/Singapore'])(
  "doesn't shift a birthday in 1955 to another day, although %s had a different UTC offset then",
  async (timeZone) => {
    // Hermes applies today's UTC offset (+8) to every year. Simulate this with a time zone that always has
    // this offset.
    setDeviceTimeZone('Etc/GMT-8');
    // Names in the Etc area reverse the sign, so the zone set above is UTC+8. The app gets the
    // tested zone from the native side, and for 1955 the two disagree.
    const phone = await startPhone({ link: '/development?section=pickers', native: { timeZone } });
    await phone.press('button', '20/5/1990');
    (await waitForDatePicker(phone)).selectDay('1955-07-01');
    if (os === 'ios') await phone.goBack();
    await phone.press('button', '1/7/1955');
    // Opening the picker again checks the opposite direction too: the stored birthday must turn
    // back into the day that was selected.
    expect((await waitForDatePicker(phone)).day).toBe('1955-07-01');
  },
);

test('shows two alerts one after the other, even if they were opened in the background', async () => {
  const phone = await startPhone({ link: '/development?section=layers' });
  // The second alert may only appear once the first is dismissed. Waiting until the phone is idle
  // gives a surplus alert time to show up before the list is checked.
  const dismissBothAlerts = async () => {
    await phone.see(/^Oops/);
    await phone.press('button', 'OK');
    await phone.see('Sorry');
    await phone.press('button', 'Cancel');
    await phone.waitUntilIdle();
    expect(phone.native.alerts).toEqual([]);
  };
  await phone.press('button', 'Confirm');
  await dismissBothAlerts();
  // Both alerts are requested while the app is in the background, and neither may be lost before
  // it becomes active again.
  phone.setAppState('background');
  await phone.press('button', 'Confirm');
  phone.setAppState('active');
  await dismissBothAlerts();
});
