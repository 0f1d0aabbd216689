/*
 * Takes the shopper from an open checkout page to a paid order, while the ledger keeps track of
 * what she should find. Where a step is written out, offers turns the current screen into the
 * arguments for take, and gives none where the step makes no sense. The order builds up in the
 * ledger: order fills placing, confirm compares it with the dialog and carries it over to agreed,
 * and bank or paidLater settles ledger.payment. A new address or store waits in ledger.change
 * instead of being entered at once.
 */
import { realEnvironment } from '../harness/process';
import { answersOf, broken, channelOf, linesOf, methods, PLACE_ORDER } from './ledger';
import { type Hands, offersControl, once, type Steps } from './steps';

const CASH_VOUCHER = /^Cash voucher HK\$50 .*Ready to use$/;

/** From the checkout page to the completed order. */
export function orderingSteps({ phone, ledger, press, pressing }: Hands): Steps {
  /** Presses controls one after another that change what checkout shows as chosen. */
  async function choose(...names: (string | RegExp)[]) {
    ledger.answers = undefined;
    // Each press has to finish before the next, as a later name may exist only in the dialog that
    // an earlier press opens.
    for (const name of names) await press(name);
  }

  return {
    terms: {
      weight: 6,
      offers: ({ route, controls }) =>
        once(
          route === 'Checkout' && controls.some(({ role, isChecked }) => role === 'checkbox' && !isChecked),
        ),
      take: () => press(/^I accept/),
    },
    courier: {
      weight: 8,
      // Checked radio buttons make up the options, so couriers are offered only until one of them
      // is chosen.
      offers: (screen) =>
        screen.route === 'Checkout' && !/Standard|On a day/.test(answersOf(screen).options)
          ? screen.controls.flatMap(({ name }) => /^(Standard delivery|On a day)/.exec(name)?.[0] ?? [])
          : [],
      take: (name) => choose(new RegExp(`^${name}`)),
    },
    choose: {
      weight: 5,
      offers: ({ route, controls }) =>
        route === 'Checkout'
          ? controls.flatMap(({ name, isEnabled }) => {
              // The name tells whether a field is still open: "Take-Away Time, Choose a time"
              // yields "Take-Away Time", but "Take-Away Time, Now" yields nothing and keeps its
              // value.
              const [, field] = /^(Delivery Date|Delivery Time|Take-Away Time), Choose/.exec(name) ?? [];
              return field && isEnabled ? field : [];
            })
          : [],
      async take(field) {
        await choose(new RegExp(`^${field}`));
        // A dialog that has just closed may still be in the way of the list.
        await phone.find('radio');
        // The first option is looked up by name and then pressed, so the list must have settled
        // before it is read.
        await phone.waitUntilIdle();
        await press(phone.readScreen().controls.find(({ role }) => role === 'radio')!.name);
      },
    },
    address: {
      weight: 1,
      offers: (screen) =>
        offersControl(screen, 'Checkout', /^Delivery Address/) ? ['temple', 'lantern'] : [],
      async take(name) {
        const { place } = methods[name]!;
        await choose(/^Delivery Address/, new RegExp(`^Member Every ${place}`), 'Continue');
        ledger.change = () => {
          ledger.isMoved = true;
          // The channel is looked up when the change is applied, not when it is planned. Only a
          // delivery order takes the address as its method; otherwise it becomes the home for her
          // parcels and the cart stays the same.
          if (channelOf(ledger) === 'delivery') ledger.method = name;
          else ledger.home = place;
        };
      },
    },
    store: {
      weight: 1,
      offers: (screen) => (offersControl(screen, 'Checkout', 'Change Store') ? ['central', 'kowloon'] : []),
      async take(name) {
        await choose('Change Store', new RegExp(`^${methods[name]!.place}`));
        ledger.change = () => {
          ledger.isMoved = true;
          ledger.method = name;
        };
      },
    },
    promo: {
      weight: 1,
      // Anything that already has a "Remove, …" control counts as a coupon and rules out the promo
      // code.
      offers: (screen) =>
        once(offersControl(screen, 'Checkout', 'Add Promo Code') && !answersOf(screen).coupons),
      async take() {
        await choose('Add Promo Code');
        await phone.type('Promo Code', 'WELCOME20', { submit: true });
      },
    },
    coupon: pressing('Checkout', CASH_VOUCHER, 1),
    order: {
      weight: 8,
      offers: (screen) => once(offersControl(screen, 'Checkout', PLACE_ORDER)),
      async take() {
        const answers = answersOf(phone.readScreen());
        // The spread takes a snapshot of the cart: two lamps stay two in placing, even if the
        // ledger's cart is emptied later.
        ledger.placing = { answers, lines: { ...linesOf(ledger) }, method: ledger.method! };
        await press(PLACE_ORDER);
      },
    },

    confirm: {
      weight: 6,
      offers: (screen) => once(offersControl(screen, 'CheckoutOrderConfirmationModal', 'Confirm')),
      async take() {
        const reading = phone.readScreen();
        const { answers } = ledger.placing!;
        const shown = reading.texts.join('\n');
        // The place may appear in any text of the dialog. The address is looked for first, and the
        // store only when checkout showed no address.
        if (answersOf(reading).total !== answers.total || !shown.includes(answers.address || answers.store))
          broken(`The confirmation says the same as checkout\n  ${JSON.stringify(answers)}\n  ${shown}`);
        ledger.agreed = ledger.placing;
        await press('Confirm');
      },
    },
    close: pressing('CheckoutOrderConfirmationModal', 'Close', 1),

    pay: {
      weight: 8,
      // Only methods that the page shows under exactly these names are offered.
      offers: ({ route, controls }) =>
        route === 'CheckoutPayment'
          ? ['VISA ****4242', 'Cash'].filter((method) => controls.some(({ name }) => name === method))
          : [],
      async take(method) {
        await press(method);
        if (method === 'Cash') await phone.waitForRoute('CheckoutComplete');
      },
    },
    bank: {
      weight: 8,
      // Listing "paid" twice gives it two of the five places, so an even pick favours the plain
      // success.
      offers: ({ route }) =>
        route === 'HtmlPaymentForm' ? ['paid', 'paid', 'paid offline', 'failed', 'cancelled'] : [],
      async take(argument) {
        const [outcome, isOffline] = argument.split(' ');
        if (isOffline) phone.setOnline(false);
        await phone.callDevEndpoint('POST', `pay/${ledger.payment}/${outcome}`);
        if (isOffline) {
          // The server already has the outcome, and the phone stays cut off for another second
          // before it can ask for it.
          await realEnvironment.wait(1000);
          phone.setOnline(true);
        }
        // The application asks for the outcome only from time to time.
        await phone.waitFor(() => {
          // Throwing means "not yet" to waitFor. Leaving the form or getting an alert on top of it
          // both count as an answer.
          if (phone.getRouteName() === 'HtmlPaymentForm' && !phone.native.alerts.length)
            throw new Error('The pay page stays open.');
        });
      },
    },
    /** The customer has paid in another application, and this one was closed meanwhile. */
    paidLater: {
      weight: 2,
      offers: ({ route }) => once(Boolean(ledger.payment) && !/Payment|^Checkout.*Modal/.test(route)),
      async take() {
        // Noted before the request, so that the server never knows of the payment while the ledger
        // does not.
        ledger.isAhead = true;
        await phone.callDevEndpoint('POST', `pay/${ledger.payment}/paid`);
      },
    },
    continue: pressing('CheckoutComplete', 'Continue', 8),
  };
}
