import type { Page } from 'playwright-core';
import { openShop, type Shop } from './shop';

let shop: Shop;
let page: Page;
beforeAll(async () => {
  shop = await openShop();
  page = await shop.visit('/development');
});
afterAll(() => shop.close());

const press = async (...keys: string[]) => {
  for (const key of keys) await page.keyboard.press(key);
};

/** Waits until the control or option of this name has the focus. */
const arriveAt = (name: string) =>
  page.waitForFunction((pattern) => {
    const { ariaLabel, textContent } = document.activeElement ?? {};
    return new RegExp(`^${pattern}$`).test(ariaLabel ?? textContent ?? '');
  }, name);

async function fill(name: string, text: string) {
  await arriveAt(name);
  await page.keyboard.type(text);
}

async function choose(field: string, option: string) {
  await arriveAt(`${field}(, .+)?`);
  await press('Enter');
  await page.getByRole('dialog', { name: field }).locator('[role=radio]:focus').waitFor();
  await page.keyboard.type(option);
  await arriveAt(option);
  await press('Enter');
  await arriveAt(`${field}, ${option}`);
}

test('a form can be filled in by keys alone', async () => {
  const form = page.getByTestId('form');
  await form.getByRole('button', { name: 'Continue' }).click();
  await form.getByText('First name is required').waitFor();
  await fill('First Name', 'Ada');
  // Sent again, it leads to the next field that is wrong.
  await press('Enter');
  await fill('Last Name', 'Lovelace');
  await press('ArrowLeft', 'ArrowLeft', 'x', 'Tab');
  await fill('Email', 'ada@example.com');
  await press('Tab');
  await fill('Password', 'correct horse');
  await press('Tab', 'Tab');
  await fill('Mobile Number', '9123 4567');
  await press('Tab', 'Tab');
  await choose('Salutation', 'Mrs');
  await press('Tab');
  await arriveAt('Date of Birth');
  await press('Enter');
  await page.keyboard.type('03031990');
  await press('Enter');
  await arriveAt('Date of Birth, 3/3/1990');
  await press('Tab');
  await choose('Day', '31');
  await press('Tab');
  await choose('Month', 'Apr');
  await press('Tab');
  await choose('Year', '1990');
  await press('Tab', 'Tab', 'Space', 'Tab', 'Tab');
  await arriveAt('Continue');
  await press('Enter');

  expect(JSON.parse(await form.getByTestId('sent').innerText())).toMatchObject({
    firstName: 'Ada',
    lastName: 'Lovelaxce',
    phone: { countryCallingCode: '+852', phoneNumber: '91234567' },
    salutation: 'mrs',
    dateOfBirth: '1990-03-03',
    // April has 30 days.
    dateByParts: '',
    metaUserAgreementTerms: true,
  });
});
