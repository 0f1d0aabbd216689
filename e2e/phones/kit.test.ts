import { setDeviceTimeZone } from '@/core/time-zone-testing';
import { dayAt, momentOf } from './harness/system-calendar';
import { os, type Phone, startPhone } from './phone';

/** The system's date picker once it is open: the day that it shows, and a way to choose another. */
const openCalendar = (phone: Phone) =>
  phone.waitFor(() => {
    if (os === 'android') return phone.native.calendar ?? Promise.reject(new Error('No calendar is open.'));
    const wheels = phone.getScreen().UNSAFE_getByType('RNDateTimePicker' as never);
    const { date } = wheels.props;
    return {
      day: dayAt(date),
      openings: 1,
      answer(day: string) {
        phone.fireEvent(wheels, 'change', { nativeEvent: { timestamp: momentOf(day, date) } });
      },
    };
  });

test('every component of the kit renders, and a choice is made in a sheet', async () => {
  const phone = await startPhone({ link: '/development' });
  await phone.see('My Benefits');
  await phone.press('button', 'Short');
  await phone.see('Sort By');
  await phone.goBack();
  await phone.waitUntilGone('Sort By');
});

test('a date is picked, and the calendar of Android stays put while its owner renders', async () => {
  const phone = await startPhone({ link: '/development?section=pickers' });
  await phone.press('button', '20/5/1990');
  if (os === 'android') {
    await phone.press('button', 'zh-HK');
    await phone.press('button', 'en-HK');
  }
  const calendar = await openCalendar(phone);
  expect(calendar.openings).toBe(1);
  calendar.answer('1991-02-03');
  if (os === 'ios') await phone.goBack();
  await phone.find('button', '3/2/1991');
});

test.each(['Asia/Hong_Kong', 'Asia/Singapore'])(
  'a birthday from before 1970 stays the same day in %s, whose clocks were set otherwise then',
  async (timeZone) => {
    // Hermes counts those years with today's offset.
    setDeviceTimeZone('Etc/GMT-8');
    const phone = await startPhone({ link: '/development?section=pickers', native: { timeZone } });
    await phone.press('button', '20/5/1990');
    (await openCalendar(phone)).answer('1955-07-01');
    if (os === 'ios') await phone.goBack();
    await phone.press('button', '1/7/1955');
    expect((await openCalendar(phone)).day).toBe('1955-07-01');
  },
);

test('each alert is read: one that a newer one covers, and one that comes while the customer is elsewhere', async () => {
  const phone = await startPhone({ link: '/development?section=layers' });
  const readBoth = async () => {
    await phone.see(/^Oops/);
    await phone.press('button', 'OK');
    await phone.see('Sorry');
    await phone.press('button', 'Cancel');
    await phone.waitUntilIdle();
    expect(phone.native.alerts).toEqual([]);
  };
  await phone.press('button', 'Confirm');
  await readBoth();
  phone.setAppState('background');
  await phone.press('button', 'Confirm');
  phone.setAppState('active');
  await readBoth();
});
