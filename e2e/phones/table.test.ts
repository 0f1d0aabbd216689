import { startPhone } from './phone';

test('a guest opens a table, keeps the basket over a restart, and places it', async () => {
  const phone = await startPhone({ link: '/ot/v/?t=tbl&u=K01-05' });
  await phone.press('button', 'Continue as Guest');
  phone.open('/shop/product/1015');
  await phone.press('button', 'Add to Cart');
  await phone.until(() => expect(phone.state().cart.dineInTotalItems).toBe(1));

  await phone.restart();
  phone.open('/shop');
  await phone.press('button', 'View Cart');
  await phone.see('Barbecued pork noodles');
  await phone.press('button', 'Place Order');
  await phone.see('Thank You!');
  await phone.see('Table 5');
  expect(phone.state().cart.dineInTotalItems).toBe(0);
});

test('a code for the application’s own scanner is refused as a link', async () => {
  const phone = await startPhone();
  phone.open('/ot/v/?t=stc&u=K01-05');
  await phone.at('ModalDialog');
  await phone.back();
  await phone.at('Home');
  expect(phone.state().orderMethod.orderMethod.table).toBe('');
});
