/*
 * Fills in the sample form on the development screen by keyboard and compares what it sends with
 * what was typed. The helpers wait for the focus to arrive at a named control before they type,
 * since keys go to whatever has the focus at that moment. The steps therefore depend on the tab
 * order of the form.
 */
import type { Page } from 'playwright-core';
import { openShop, type Shop } from './shop';

let shop: Shop;
let page: Page;
beforeAll(async () => {
  shop = await openShop();
  page = await shop.visit('/development');
});
afterAll(() => shop.close());

const pressKeys = async (...keys: string[]) => {
  for (const key of keys) await page.keyboard.press(key);
};

/** Waits until the control or option with the given name has the focus. `name` can contain regex syntax. */
const waitForFocus = (name: string) =>
  page.waitForFunction((pattern) => {
    // With no aria-label the element's text is its name, and with nothing focused both are
    // undefined and the name is empty.
    const { ariaLabel, textContent } = document.activeElement ?? {};
    return new RegExp(`^${pattern}$`).test(ariaLabel ?? textContent ?? '');
  }, name);

async function typeIntoField(name: string, text: string) {
  await waitForFocus(name);
  await page.keyboard.type(text);
}

async function selectOption(field: string, option: string) {
  // A select that already has a value is named "Day, 31", so the part after the comma is optional.
  await waitForFocus(`${field}(, .+)?`);
  await pressKeys('Enter');
  // Typing picks an option only once the focus is inside the dialog; earlier keys would go
  // elsewhere.
  await page.getByRole('dialog', { name: field }).locator('[role=radio]:focus').waitFor();
  await page.keyboard.type(option);
  await waitForFocus(option);
  await pressKeys('Enter');
  // The focus is back on the field, whose name now includes the choice.
  await waitForFocus(`${field}, ${option}`);
}

test('lets customers fill in and submit a form using only the keyboard', async () => {
  const form = page.getByTestId('form');
  await form.getByRole('button', { name: 'Continue' }).click();
  await form.getByText('First name is required').waitFor();
  await typeIntoField('First Name', 'Ada');
  // Submit the form again to move the focus to the next invalid field.
  await pressKeys('Enter');
  await typeIntoField('Last Name', 'Lovelace');
  // Two steps left from the end of "Lovelace" put the x before "ce", which gives "Lovelaxce". This
  // shows that the arrow keys move the caret within the field.
  await pressKeys('ArrowLeft', 'ArrowLeft', 'x', 'Tab');
  await typeIntoField('Email', 'ada@example.com');
  await pressKeys('Tab');
  await typeIntoField('Password', 'correct horse');
  await pressKeys('Tab', 'Tab');
  await typeIntoField('Mobile Number', '9123 4567');
  await pressKeys('Tab', 'Tab');
  await selectOption('Salutation', 'Mrs');
  await pressKeys('Tab');
  await waitForFocus('Date of Birth');
  await pressKeys('Enter');
  await page.keyboard.type('03031990');
  await pressKeys('Enter');
  await waitForFocus('Date of Birth, 3/3/1990');
  await pressKeys('Tab');
  await selectOption('Day', '31');
  await pressKeys('Tab');
  await selectOption('Month', 'Apr');
  await pressKeys('Tab');
  await selectOption('Year', '1990');
  // Space ticks the focused checkbox, which is sent as metaUserAgreementTerms.
  await pressKeys('Tab', 'Tab', 'Space', 'Tab', 'Tab');
  await waitForFocus('Continue');
  await pressKeys('Enter');

  expect(JSON.parse(await form.getByTestId('sent').innerText())).toMatchObject({
    firstName: 'Ada',
    lastName: 'Lovelaxce',
    phone: { countryCallingCode: '+852', phoneNumber: '91234567' },
    salutation: 'mrs',
    dateOfBirth: '1990-03-03',
    // Empty, because 31 April does not exist.
    dateByParts: '',
    metaUserAgreementTerms: true,
  });
});
