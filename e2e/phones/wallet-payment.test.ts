import { submitSignIn } from './member-steps';
import { openPaymentPage, orderLamp, retryPayment } from './payment-steps';
import { startPhone } from './phone';

const WECHAT_PAY_METHOD = 'qfpay_overseas___wechat_h5_web_mainland_hk';

describe('the first payment after launch if WeChat is installed', () => {
  const { env } = process;
  afterEach(() => {
    process.env = env;
  });

  async function openPaymentMethods(methods: string) {
    process.env = { ...env, EXPO_PUBLIC_PAYMENT_METHODS: methods };
    const phone = await startPhone({
      customer: 'Every Member',
      link: '/shop',
      native: { installedAppSchemes: ['weixin'] },
    });
    await orderLamp(phone);
    await phone.press('button', 'Confirm');
    return phone;
  }

  test('offers WeChat Pay along with another wallet if WeChat is installed', async () => {
    const phone = await openPaymentMethods(`payme___payment_request,${WECHAT_PAY_METHOD}`);
    await phone.find('button', 'Mobile wallet');
    await phone.press('button', 'WeChat Pay');
    await phone.waitForRoute('HtmlPaymentForm');
  });

  test('opens WeChat Pay directly if it is the only payment method', async () => {
    const phone = await openPaymentMethods(WECHAT_PAY_METHOD);
    await phone.waitForRoute('HtmlPaymentForm');
  });
});

describe('returning from a wallet', () => {
  /**
   * Opens the wallet's payment page. Returns a function that completes the payment, and the URL with which
   * the wallet returns to the app.
   */
  async function openWalletPage() {
    const phone = await openPaymentPage('Mobile wallet');
    await phone.waitUntilIdle();
    const { records } = await phone.callDevEndpoint('GET', 'records/orders');
    const [paymentRequest] = records[0].payment_requests;
    const completePayment = (outcome: 'paid' | 'failed') =>
      phone.callDevEndpoint('POST', `pay/${paymentRequest.id}/${outcome}`);
    return { phone, completePayment, returnUrl: paymentRequest.return_url as string };
  }

  test('shows on the payment page why the wallet payment failed', async () => {
    const { phone, completePayment, returnUrl } = await openWalletPage();
    await completePayment('failed');
    phone.openLink(returnUrl);
    await phone.see('The bank has refused this card.');
    await phone.press('button', 'OK');
    await phone.waitForRoute('CheckoutPayment');
  });

  test('updates a pending order once it is paid, even if the app was terminated during the wallet payment', async () => {
    const { phone, completePayment, returnUrl } = await openWalletPage();
    await phone.restart(returnUrl);
    await phone.waitForRoute('OrderDetail');
    await phone.see('Status: Pending');
    await completePayment('paid');
    await phone.see('Status: Completed');
    phone.openLink('/cart');
    await phone.see(/are in your order/);
    await phone.press('button', 'OK');
    await phone.see('Your cart is empty.');
  });

  describe('if the app was terminated during a payment that failed', () => {
    test('returns to the cart if the return URL reports a failed payment', async () => {
      const { phone, completePayment, returnUrl } = await openWalletPage();
      await completePayment('failed');
      await phone.restart(`${returnUrl}&failed=1`);
      await retryPayment(phone);
    });

    test('shows why a payment failed, even if the shop receives the result after the customer has returned to the app', async () => {
      const { phone, completePayment, returnUrl } = await openWalletPage();
      await phone.restart(returnUrl);
      await phone.see('Status: Pending');
      await completePayment('failed');
      await phone.see('The bank has refused this card.');
      await phone.press('button', 'OK');
      // Expect the order list, because the app has closed the order page. Customers could mistake that page
      // for a confirmation.
      await phone.press('tab', /^Account/);
      await phone.waitForRoute('OrdersHome');
      await phone.press('tab', /^Cart/);
      await retryPayment(phone);
    });

    test('lets a customer with an expired session sign in again and retry a failed payment', async () => {
      const { phone, completePayment, returnUrl } = await openWalletPage();
      await completePayment('failed');
      await phone.callDevEndpoint('POST', 'sign_out');
      await phone.restart(`${returnUrl}&failed=1`);
      await submitSignIn(phone);
      await phone.see('The bank has refused this card.');
      await phone.press('button', 'OK');
      await retryPayment(phone);
    });
  });

  test('shows the paid order once a customer with an expired session has signed in again', async () => {
    const { phone, completePayment, returnUrl } = await openWalletPage();
    await completePayment('paid');
    await phone.callDevEndpoint('POST', 'sign_out');
    await phone.restart(returnUrl);
    await submitSignIn(phone);
    await phone.waitForRoute('OrderDetail');
    await phone.see('Status: Completed');
  });
});
