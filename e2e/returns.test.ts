import { openShop, type Shop } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

/** The path of a sample order that was shipped in two packages. */
const ORDER_PATH = '/user/orders/121';

test('lists the returned items of two packages, even after a reload', async () => {
  const page = await shop.signIn(ORDER_PATH);
  const getButton = (name: string | RegExp) => page.getByRole('button', { name });
  const selectOption = async (field: RegExp, line: number, option: string) => {
    await getButton(field).nth(line).click();
    await page.getByRole('dialog').getByText(option, { exact: true }).click();
    await page.getByRole('dialog').waitFor({ state: 'hidden' });
  };
  await getButton('Return Items').click();
  // After the reload, the form has only the order ID from the URL, so it must load the order itself.
  await page.waitForURL(/return$/);
  await page.reload();
  await page.getByRole('radio', { name: 'Yes' }).nth(1).click();
  await page.getByRole('radio', { name: 'Yes' }).nth(2).click();
  await selectOption(/^Return Quantity/, 1, '2');
  await selectOption(/^Return Reason/, 1, 'It does not fit');
  await page.getByPlaceholder('Remarks').nth(1).fill(' Too tight ');
  await getButton('CONFIRM').click();
  await page.getByText('please select a return reason').waitFor();
  // Select a reason from the second page of the server's list, to check that the form loads all pages.
  await selectOption(/^Return Reason/, 2, 'I changed my mind');
  await getButton('CONFIRM').click();

  await getButton('View Returns').click();
  await page.getByText('Package: 2').waitFor();
  await page.reload();
  await page.getByText('Package: 2').waitFor();
  expect(
    await page.getByText(/^(Return Status|Quantity|Remarks|Reason Of Return):/).allTextContents(),
  ).toEqual([
    'Return Status: Application Submitted',
    'Quantity: 2 Pieces',
    'Remarks: Too tight',
    'Reason Of Return: It does not fit',
    'Return Status: Application Submitted',
    'Quantity: 1 Piece',
    'Remarks: None',
    'Reason Of Return: I changed my mind',
  ]);
  await page.context().close();
});

test("shows the status of this week's reservations, and opens their booking pages", async () => {
  const page = await shop.signIn();
  await page.getByRole('link', { name: 'View All: Your bookings' }).click();
  await page.getByRole('heading', { name: 'This Week' }).waitFor();
  await page.getByRole('link', { name: /7 June 2026 9:00 AM.*Attended/ }).waitFor();
  await page.getByRole('link', { name: /7 June 2026 7:00 PM.*Expired/ }).waitFor();
  await page.getByRole('link', { name: /Booked.*11 June/ }).click();
  await page.locator('iframe[src*="/dev/web/booking/"]').waitFor();
  await page.context().close();
});
