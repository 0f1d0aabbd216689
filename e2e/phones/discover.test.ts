/*
 * Follows a member from a recommended product to its product page, then checks that the like has
 * put it in the favourites and left the list of owned products without it.
 */
import { startPhone } from './phone';

test('adds a recommended product to the favourites when the customer likes it', async () => {
  const phone = await startPhone({ customer: 'New Member', link: '/discover' });
  await phone.press('button', 'Get Started');
  await phone.see('Oxford shirt');
  await phone.press('button', 'Like');
  await phone.press('button', 'View product');
  await phone.waitForRoute('ProductDetail');

  phone.openLink('/user/favourites');
  await phone.find('button', /^Remove from favourites/);
  phone.openLink('/user/owned');
  await phone.find('button', 'Start Shopping');
});
