/*
 * Feeds fake barcodes and NFC tags to the app and checks where each one leads. The two helpers
 * stand in for the hardware: one calls the camera's handler directly, the other emits a native
 * event once the app listens for it. The last test opens a waiter's response by link instead.
 */
import { os, type Phone, startPhone } from './phone';

async function scanBarcode(phone: Phone, data: string) {
  const camera = await phone.waitFor(() => phone.getScreen().UNSAFE_getByType('CameraView' as never));
  // Report the barcode twice, because a real camera reports the same barcode repeatedly.
  const { onBarcodeScanned } = camera.props;
  for (const _ of [1, 2]) onBarcodeScanned({ type: 'qr', data });
}

async function scanNfcTag(phone: Phone, link: string) {
  await phone.press('tab', 'Scan');
  await phone.press('button', 'Scan Tag');
  if (os === 'android') await phone.see('Ready to Scan');
  // An event that is emitted before the app has registered its listener would be lost. Expecting
  // exactly one also catches a listener left over from an earlier scan.
  await phone.waitFor(() => expect(phone.native.listeners.get('tag')).toHaveLength(1));
  // An NDEF record of type 0x55 ("U") holds a URI. The leading 0 in its payload means that no
  // prefix is abbreviated, so the full link follows.
  phone.emitNativeEvent('tag', { ndefMessage: [{ type: [0x55], payload: [0, ...Buffer.from(link)] }] });
}

test('reports an unknown barcode only once, even if the camera detects it repeatedly', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/camera' });
  await scanBarcode(phone, '2000000000046');
  await phone.leaveAppUntilIdle();
  await phone.see('Product not found');
  await phone.press('button', 'OK');
  await phone.press('button', 'Tap to Scan Again');
  await scanBarcode(phone, `${phone.shopUrl}/or/OR-READY`);
  await phone.press('button', 'Confirm');
  await phone.press('button', 'Explore Rewards');
  await phone.see('My Offers');
});

test("opens a table from an NFC tag, unless the tag's link has to be scanned with the camera", async () => {
  const phone = await startPhone({ customer: 'Every Member' });
  await scanNfcTag(phone, `${phone.shopUrl}/ot/v/?t=stc&u=K01-05`);
  await phone.waitFor(() => expect(phone.native.listeners.get('tag')).toEqual([]));
  await phone.waitForRoute('ModalDialog');
  await phone.press('button', 'Cancel');
  await phone.waitForRoute('Home');

  // Only the `t` parameter differs from the first link, yet this tag selects dine-in without a
  // dialog.
  await scanNfcTag(phone, `${phone.shopUrl}/ot/v/?t=tbl&u=K01-05`);
  await phone.waitForRoute('ShopHome');
  expect(phone.getState().orderMethod.orderMethod.code).toBe('dineIn');
});

test("shows the waiter's response in a dialog that the back button closes", async () => {
  const phone = await startPhone();
  phone.openLink('/assistance-requests-attended?title=Coming&body=On our way');
  await phone.see('On our way');
  await phone.goBack();
  await phone.waitForRoute('Home');
});
