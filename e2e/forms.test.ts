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

/** Waits until the control or option with this name has the focus. */
const waitForFocus = (name: string) =>
  page.waitForFunction((pattern) => {
    const { ariaLabel, textContent } = document.activeElement ?? {};
    return new RegExp(`^${pattern}$`).test(ariaLabel ?? textContent ?? '');
  }, name);

async function fill(name: string, text: string) {
  await waitForFocus(name);
  await page.keyboard.type(text);
}

async function choose(field: string, option: string) {
  await waitForFocus(`${field}(, .+)?`);
  await press('Enter');
  await page.getByRole('dialog', { name: field }).locator('[role=radio]:focus').waitFor();
  await page.keyboard.type(option);
  await waitForFocus(option);
  await press('Enter');
  await waitForFocus(`${field}, ${option}`);
}

test('submits a form that was filled in with the keyboard alone', async () => {
  const form = page.getByTestId('form');
  await form.getByRole('button', { name: 'Continue' }).click();
  await form.getByText('First name is required').waitFor();
  await fill('First Name', 'Ada');
  // Submit the form again, which moves the focus to the next invalid field.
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
  await waitForFocus('Date of Birth');
  await press('Enter');
  await page.keyboard.type('03031990');
  await press('Enter');
  await waitForFocus('Date of Birth, 3/3/1990');
  await press('Tab');
  await choose('Day', '31');
  await press('Tab');
  await choose('Month', 'Apr');
  await press('Tab');
  await choose('Year', '1990');
  await press('Tab', 'Tab', 'Space', 'Tab', 'Tab');
  await waitForFocus('Continue');
  await press('Enter');

  expect(JSON.parse(await form.getByTestId('sent').innerText())).toMatchObject({
    firstName: 'Ada',
    lastName: 'Lovelaxce',
    phone: { countryCallingCode: '+852', phoneNumber: '91234567' },
    salutation: 'mrs',
    dateOfBirth: '1990-03-03',
    // This is empty, because 31 April does not exist.
    dateByParts: '',
    metaUserAgreementTerms: true,
  });
});
