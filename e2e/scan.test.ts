import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { toQR } from 'toqr';
import { openShop, type Shop, signInWithPassword } from './shop';

const cameraFolder = mkdtempSync(join(tmpdir(), 'camera-'));
const cameraFile = join(cameraFolder, 'code.y4m');

/**
 * Writes the video file for Chromium's fake camera. The video shows a QR code with the given text, or a blank
 * image if there is no text.
 */
function writeCameraVideo(qrCodeText?: string) {
  const frame = Buffer.alloc(640 * 480 * 1.5, 128).fill(235, 0, 640 * 480);
  const bits = qrCodeText ? toQR(qrCodeText) : [];
  const modulesPerSide = Math.sqrt(bits.length);
  const scale = Math.floor(360 / modulesPerSide);
  for (let y = 0; y < modulesPerSide * scale; y++)
    for (let x = 0; x < modulesPerSide * scale; x++)
      if (bits[Math.floor(y / scale) * modulesPerSide + Math.floor(x / scale)])
        frame[(y + 60) * 640 + x + 140] = 16;
  const header = Buffer.from('YUV4MPEG2 W640 H480 F10:1 Ip A1:1 C420jpeg\nFRAME\n');
  writeFileSync(cameraFile, Buffer.concat([header, frame]));
}

let shop: Shop;
beforeAll(async () => {
  shop = await openShop({
    browserArgs: ['--use-fake-device-for-media-stream', `--use-file-for-fake-video-capture=${cameraFile}`],
  });
});
beforeEach(() => writeCameraVideo());
afterAll(async () => {
  await shop.close();
  rmSync(cameraFolder, { recursive: true });
});

const cameraOptions = { permissions: ['camera'] };
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

async function enterCode(page: Page, text: string) {
  const field = page.getByRole('textbox', { name: 'Type or paste a code' });
  await field.fill(text);
  await field.press('Enter');
}

test("scans a table's QR code without loading a decoder from another site", async () => {
  writeCameraVideo(`${shop.url}/ot/v/?t=stc&u=K01-05`);
  const page = await shop.visit('/', cameraOptions);
  await page.route(
    ({ origin }) => origin !== shop.url,
    (route) => route.abort(),
  );
  await page.getByRole('tab', { name: 'Scan' }).click();
  await press(page, 'Scan QR Code');
  await page
    .getByText(/Table.*5/)
    .first()
    .waitFor();
});

test("opens the menu after a table's QR code is scanned from the order method sheet", async () => {
  writeCameraVideo(`${shop.url}/ot/v/?t=stc&u=K01-05`);
  const page = await shop.visit('/shop', cameraOptions);
  await press(page, 'Order Method');
  await press(page, 'Scan to Dine In');
  await press(page, 'Scan QR Code');
  await page.getByRole('link', { name: 'Mains', exact: true }).waitFor();
  await page.getByText('How would you like to order?').waitFor({ state: 'hidden' });
});

test('opens the matching screen for a typed code, and rejects unknown codes', async () => {
  const page = await shop.visit('/camera', cameraOptions);
  await enterCode(page, 'some words');
  await page.getByText('QR code not recognised').waitFor();
  await press(page, 'OK');
  await press(page, 'Tap to Scan Again');
  await enterCode(page, '2000000000015');
  await page.waitForURL(/product\/\d+/);

  await page.goto(`${shop.url}/camera`);
  await enterCode(page, `${shop.url}/pages/shipping`);
  await page.waitForURL(/pages\/shipping/);

  await page.goto(`${shop.url}/camera`);
  await enterCode(page, `${shop.url}/sl/kiosk-demo`);
  await press(page, 'Yes');
  await page.getByText('Subtotal (4 Items)').waitFor();

  await page.goto(`${shop.url}/camera`);
  await enterCode(page, `${shop.url}/plp/?product_group_code_eq=new-in`);
  await press(page, 'Start Shopping');
  await page.waitForURL(/productGroupCode=new-in/);
  await page.getByRole('link', { name: /Cable knit jumper/ }).waitFor();
});

test("adds the order on a scanned receipt to the customer's account after the sign-in", async () => {
  const page = await shop.visit('/', cameraOptions);
  await page.getByRole('tab', { name: 'Scan' }).click();
  await press(page, 'Scan QR Code');
  await enterCode(page, 'Receipt OR-READY');
  await press(page, 'Confirm');
  await signInWithPassword(page);
  await press(page, 'View Order Details');
  await page.getByText('House noodles with egg').waitFor();
});
