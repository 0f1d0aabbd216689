/*
 * Ships an order through the dev endpoint while the customer still sees its cancel button, then
 * checks that the app explains the refusal and shows the new status.
 */
import { startPhone } from './phone';

test("reports that an order can't be cancelled if staff have shipped it in the meantime", async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/user/orders' });
  await phone.press('link', /#C1022/);
  // Load the page before the shipment, so that it still offers the cancellation.
  await phone.find('button', 'Cancel Order');
  await phone.callDevEndpoint('POST', 'staff/orders/LV10022/ship');
  await phone.press('button', 'Cancel Order');
  await phone.press('button', 'Yes');
  await phone.see('This order can no longer be cancelled.');
  await phone.press('button', 'OK');
  await phone.see('Delivery Status: Shipped');
  await phone.waitUntilGone('Cancel Order');
});
