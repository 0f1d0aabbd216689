import { os, startPhone } from './phone';

test('every component of the kit renders, and a choice is made in a sheet', async () => {
  const phone = await startPhone({ link: '/development' });
  await phone.see('My Benefits');
  await phone.press('button', 'Short');
  await phone.see('Sort By');
  await phone.back();
  await phone.gone('Sort By');
});

test('a date is picked, and the calendar of Android stays put while its owner renders', async () => {
  const phone = await startPhone({ link: '/development?section=pickers' });
  await phone.press('button', '20/5/1990');
  const day = new Date(1991, 1, 3);
  if (os === 'android') {
    await phone.press('button', 'zh-HK');
    await phone.press('button', 'en-HK');
    expect(phone.native.calendar?.openings).toBe(1);
    phone.native.calendar?.answer(day);
  } else {
    const wheels = await phone.until(() => phone.front().UNSAFE_getByProps({ display: 'spinner' }));
    phone.fire(wheels, 'valueChange', {}, day);
    await phone.back();
  }
  await phone.find('button', '3/2/1991');
});

test('each alert is read: one that a newer one covers, and one that comes while the customer is elsewhere', async () => {
  const phone = await startPhone({ link: '/development?section=layers' });
  const readBoth = async () => {
    await phone.see(/^Oops/);
    await phone.press('button', 'OK');
    await phone.see('Sorry');
    await phone.press('button', 'Cancel');
    await phone.settle();
    expect(phone.native.alerts).toEqual([]);
  };
  await phone.press('button', 'Confirm');
  await readBoth();
  phone.native.appState = 'background';
  await phone.press('button', 'Confirm');
  phone.native.appState = 'active';
  phone.emit('change', 'active');
  await readBoth();
});
