import { os, type Phone, startPhone } from './phone';

async function holdUp(phone: Phone, data: string) {
  const camera = await phone.waitFor(() => phone.getScreen().UNSAFE_getByType('CameraView' as never));
  // A camera reports the same code many times.
  const { onBarcodeScanned } = camera.props;
  for (const _ of [1, 2]) onBarcodeScanned({ type: 'qr', data });
}

async function tap(phone: Phone, link: string) {
  await phone.press('tab', 'Scan');
  await phone.press('button', 'Scan Tag');
  if (os === 'android') await phone.see('Ready to Scan');
  await phone.waitFor(() => expect(phone.native.listeners.get('tag')).toHaveLength(1));
  phone.emitNativeEvent('tag', { ndefMessage: [{ type: [0x55], payload: [0, ...Buffer.from(link)] }] });
}

test('an unknown barcode is told once, and the next code claims an order', async () => {
  const phone = await startPhone({ as: 'Every Member', link: '/camera' });
  await holdUp(phone, '2000000000046');
  await phone.leaveAppUntilIdle();
  await phone.see('Product not found');
  await phone.press('button', 'OK');
  await phone.press('button', 'Tap to Scan Again');
  await holdUp(phone, `${phone.shopUrl}/or/OR-READY`);
  await phone.press('button', 'Confirm');
  await phone.press('button', 'Explore Rewards');
  await phone.see('My Offers');
});

test('a tag opens its table, and one that needs the camera leaves nothing behind', async () => {
  const phone = await startPhone({ as: 'Every Member' });
  await tap(phone, `${phone.shopUrl}/ot/v/?t=stc&u=K01-05`);
  await phone.waitFor(() => expect(phone.native.listeners.get('tag')).toEqual([]));
  await phone.waitForRoute('ModalDialog');
  await phone.press('button', 'Cancel');
  await phone.waitForRoute('Home');

  await tap(phone, `${phone.shopUrl}/ot/v/?t=tbl&u=K01-05`);
  await phone.waitForRoute('ShopHome');
  expect(phone.getState().orderMethod.orderMethod.code).toBe('dineIn');
});

test('the answer to a call for service shows as a dialog, and the back key leaves nothing behind', async () => {
  const phone = await startPhone();
  phone.openLink('/assistance-requests-attended?title=Coming&body=On our way');
  await phone.see('On our way');
  await phone.goBack();
  await phone.waitForRoute('Home');
});
