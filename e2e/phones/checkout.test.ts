import { startPhone } from './phone';

test('a member orders noodles to take away, with a time and a promo code', async () => {
  const phone = await startPhone({ as: 'Every Member', link: '/order_method/takeAway?storeCode=K01' });
  await phone.until(() => expect(phone.state().orderMethod.orderMethod.store.code).toBe('K01'));
  await phone.at('ShopHome');
  phone.open('/shop/product/1015');
  await phone.press('button', 'Add to Cart');
  await phone.see('Added to your bag.');
  phone.open('/cart');
  await phone.press('button', 'Checkout');
  await phone.at('Checkout');

  await phone.press('checkbox');
  await phone.press('button', 'Place Order');
  await phone.see('You must choose a store pickup date/time to continue.');
  await phone.press('button', 'Ok');
  await phone.press('button', /^Take-Away Time/);
  await phone.press('radio', 'Now');

  await phone.press('button', 'Add Promo Code');
  await phone.type('Promo Code', 'WELCOME20', { submit: true });
  await phone.see('HK$58.00');
  await phone.press('button', 'Place Order');
  await phone.at('CheckoutOrderConfirmationModal');
});
