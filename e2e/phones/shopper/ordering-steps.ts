/*
 * Drives a customer from the checkout page through confirmation and payment, and records in the
 * shopper model what the app should arrive at. In the steps written out here, getArguments reads
 * the screen and lists the arguments for run, with an empty list where the step does not apply.
 * Selections drop the remembered summary, submitting stores a new one with the cart lines, and
 * confirming checks the dialog against it. The bank steps settle pendingPaymentId, which is only
 * read here and must be set by then.
 */
import { realEnvironment } from '../harness/app-process';
import {
  getCartLines,
  getChannel,
  orderMethods,
  readCheckoutSummary,
  reportViolation,
  SUBMIT_BUTTON,
} from './shopper-model';
import { allowStepIf, hasEnabledControl, type StepHelpers, type Steps } from './steps';

const CASH_VOUCHER_PATTERN = /^Cash voucher HK\$50 .*Ready to use$/;

/** Creates the steps from the checkout page to the completed order. */
export function createOrderingSteps({ phone, model, press, createPressStep }: StepHelpers): Steps {
  /** Presses controls that change the selections at checkout. */
  async function changeSelections(...names: (string | RegExp)[]) {
    // Cleared before the first press, so that even a sequence that fails halfway leaves no summary
    // that the page may no longer match.
    model.checkoutSummary = undefined;
    for (const name of names) await press(name);
  }

  return {
    terms: {
      weight: 6,
      getArguments: ({ route, controls }) =>
        allowStepIf(
          route === 'Checkout' && controls.some(({ role, isChecked }) => role === 'checkbox' && !isChecked),
        ),
      run: () => press(/^I accept/),
    },
    courier: {
      weight: 8,
      // The options hold the names of the checked radio buttons, so no courier is listed once one
      // is selected. Only the matched start of a name is passed on: a name like "Standard
      // delivery, free" gives "Standard delivery", which run matches as a prefix again.
      getArguments: (screen) =>
        screen.route === 'Checkout' && !/Standard|On a day/.test(readCheckoutSummary(screen).options)
          ? screen.controls.flatMap(({ name }) => /^(Standard delivery|On a day)/.exec(name)?.[0] ?? [])
          : [],
      run: (name) => changeSelections(new RegExp(`^${name}`)),
    },
    choose: {
      weight: 5,
      getArguments: ({ route, controls }) =>
        route === 'Checkout'
          ? controls.flatMap(({ name, isEnabled }) => {
              // An empty field has "Choose" after the comma: "Delivery Date, Choose a date" gives
              // "Delivery Date", while "Delivery Date, Monday" gives nothing.
              const [, field] = /^(Delivery Date|Delivery Time|Take-Away Time), Choose/.exec(name) ?? [];
              return field && isEnabled ? field : [];
            })
          : [],
      async run(field) {
        await changeSelections(new RegExp(`^${field}`));
        // Wait for the list of options, which may appear late if another dialog is still closing.
        await phone.find('radio');
        await phone.waitUntilIdle();
        // Takes the first option, whatever it is. The search above has to succeed first, as a
        // missing radio button is not handled here.
        await press(phone.readScreen().controls.find(({ role }) => role === 'radio')!.name);
      },
    },
    address: {
      weight: 1,
      getArguments: (screen) =>
        hasEnabledControl(screen, 'Checkout', /^Delivery Address/) ? ['temple', 'lantern'] : [],
      async run(name) {
        const { locationName } = orderMethods[name]!;
        await changeSelections(/^Delivery Address/, new RegExp(`^Member Every ${locationName}`), 'Continue');
        model.applyChange = () => {
          model.isCartLocationOutdated = true;
          // On the delivery channel the address is itself the order method, as temple and lantern
          // are entries of orderMethods. On other channels it is only where parcels go, and a new
          // order method would switch getCartLines to the delivery cart.
          if (getChannel(model) === 'delivery') model.orderMethod = name;
          else model.shippingAddress = locationName;
        };
      },
    },
    store: {
      weight: 1,
      getArguments: (screen) =>
        hasEnabledControl(screen, 'Checkout', 'Change Store') ? ['central', 'kowloon'] : [],
      // Both stores belong to the ecom channel, so switching between them leaves getCartLines on
      // the same cart.
      async run(name) {
        await changeSelections('Change Store', new RegExp(`^${orderMethods[name]!.locationName}`));
        model.applyChange = () => {
          model.isCartLocationOutdated = true;
          model.orderMethod = name;
        };
      },
    },
    promo: {
      weight: 1,
      getArguments: (screen) =>
        allowStepIf(
          hasEnabledControl(screen, 'Checkout', 'Add Promo Code') && !readCheckoutSummary(screen).coupons,
        ),
      async run() {
        await changeSelections('Add Promo Code');
        await phone.type('Promo Code', 'WELCOME20', { submit: true });
      },
    },
    coupon: createPressStep('Checkout', CASH_VOUCHER_PATTERN, 1),
    order: {
      weight: 8,
      getArguments: (screen) => allowStepIf(hasEnabledControl(screen, 'Checkout', SUBMIT_BUTTON)),
      async run() {
        // Read before the press, which may replace the page. The lines are copied because
        // getCartLines returns the model's own object, and later cart changes would otherwise
        // alter the submitted order.
        const summary = readCheckoutSummary(phone.readScreen());
        model.submittedOrder = {
          summary,
          lines: { ...getCartLines(model) },
          orderMethod: model.orderMethod!,
        };
        await press(SUBMIT_BUTTON);
      },
    },

    confirm: {
      weight: 6,
      getArguments: (screen) =>
        allowStepIf(hasEnabledControl(screen, 'CheckoutOrderConfirmationModal', 'Confirm')),
      async run() {
        const content = phone.readScreen();
        const { summary } = model.submittedOrder!;
        const visibleText = content.texts.join('\n');
        if (
          readCheckoutSummary(content).total !== summary.total ||
          !visibleText.includes(summary.address || summary.store)
        )
          reportViolation(
            `The confirmation matches checkout\n  ${JSON.stringify(summary)}\n  ${visibleText}`,
          );
        // Set before the press, so that the model expects the order by the time the app can place
        // it.
        model.confirmedOrder = model.submittedOrder;
        await press('Confirm');
      },
    },
    close: createPressStep('CheckoutOrderConfirmationModal', 'Close', 1),

    pay: {
      weight: 8,
      getArguments: ({ route, controls }) =>
        route === 'CheckoutPayment'
          ? ['VISA ****4242', 'Cash'].filter((method) => controls.some(({ name }) => name === method))
          : [],
      async run(method) {
        await press(method);
        // Cash needs no bank and must end on the completed order. With the card, run ends after
        // the press, and the bank step applies once HtmlPaymentForm is open.
        if (method === 'Cash') await phone.waitForRoute('CheckoutComplete');
      },
    },
    bank: {
      weight: 8,
      getArguments: ({ route }) =>
        route === 'HtmlPaymentForm' ? ['paid', 'paid', 'paid offline', 'failed', 'cancelled'] : [],
      async run(argument) {
        const [outcome, isOffline] = argument.split(' ');
        // Going offline first keeps the app from hearing the outcome as soon as the server has it.
        // "paid offline" splits into "paid" and "offline", while one-word arguments leave
        // isOffline undefined.
        if (isOffline) phone.setOnline(false);
        await phone.callDevEndpoint('POST', `pay/${model.pendingPaymentId}/${outcome}`);
        if (isOffline) {
          await realEnvironment.wait(1000);
          phone.setOnline(true);
        }
        // Wait until the app polls the payment again and receives the result.
        await phone.waitFor(() => {
          // An alert also ends the wait, because it can cover the payment form while the route
          // stays the same.
          if (phone.getRouteName() === 'HtmlPaymentForm' && !phone.native.alerts.length)
            throw new Error('The payment page is still open.');
        });
      },
    },
    /** Completes the payment outside the app, as if the customer had paid in another app. */
    paidLater: {
      weight: 2,
      // Rules out CheckoutPayment, HtmlPaymentForm and the confirmation modal, but not the plain
      // Checkout page.
      getArguments: ({ route }) =>
        allowStepIf(Boolean(model.pendingPaymentId) && !/Payment|^Checkout.*Modal/.test(route)),
      async run() {
        model.isCartBadgeOutdated = true;
        await phone.callDevEndpoint('POST', `pay/${model.pendingPaymentId}/paid`);
      },
    },
    continue: createPressStep('CheckoutComplete', 'Continue', 8),
  };
}
