import type { ScreenContent } from '../harness/screen-content';
import {
  applySignOut,
  countItems,
  getCartLines,
  orderMethods,
  type ProductKey,
  products,
  reportViolation,
} from './shopper-model';
import { allowStepIf, hasCartTab, hasEnabledControl, type StepHelpers, type Steps } from './steps';

/** Matches the main button of a product page, which appears once the product has loaded. */
const BUY_BUTTON_PATTERN = /^(Add to Cart|Sold Out|Max. Quantity Reached|Unavailable At The Moment)$/;

/** Finds the first cart line of a product on the cart screen. */
function findCartLine(productKey: string, { controls }: ScreenContent) {
  const removeButtonIndex = controls.findIndex(
    ({ name }) => name === `Remove ${products[productKey as ProductKey].title}`,
  );
  const quantityPicker = controls[removeButtonIndex - 1];
  const [, quantity] = /^Choose Quantity, (\d+)$/.exec(quantityPicker?.name ?? '') ?? [];
  return quantityPicker && quantity
    ? { picker: quantityPicker.element, quantity: Number(quantity) }
    : undefined;
}

/**
 * Creates the steps for selecting an order method, filling the cart and signing in, and general steps such as
 * going back or restarting the app.
 */
export function createShoppingSteps({ phone, model, press, createPressStep, isMember }: StepHelpers): Steps {
  function planQuantityChange(productKey: string, difference: number) {
    model.applyChange = () => {
      const lines = getCartLines(model);
      lines[productKey as ProductKey] = (lines[productKey as ProductKey] ?? 0) + difference;
      model.checkoutSummary = undefined;
      model.isCartLocationOutdated = false;
    };
  }
  function restart() {
    // Don't expect checkout to keep a take-away time of "Now". The cart stores it as the current minute,
    // which is in the past after the restart.
    if (model.checkoutSummary?.time === 'Now') model.checkoutSummary = undefined;
    return phone.restart();
  }
  const findProductsInCart = (screen: ScreenContent & { route: string }) =>
    screen.route === 'CartHome'
      ? Object.keys(products).filter((productKey) => findCartLine(productKey, screen))
      : [];

  return {
    method: {
      weight: 1,
      getArguments: (screen) =>
        hasCartTab(screen)
          ? Object.keys(orderMethods).filter(
              (name) => isMember() || orderMethods[name]!.channel !== 'delivery',
            )
          : [],
      async run(name) {
        const { link, locationName, channel } = orderMethods[name]!;
        phone.openLink(`/order_method/${link}`);
        await phone.waitUntilIdle();
        if (channel === 'delivery') {
          await press(/, Hong Kong$|^Choose a delivery address$/);
          await press(new RegExp(`^Member Every ${locationName}`));
          await press('Continue');
          await phone.waitUntilIdle();
        }
        if (phone.getRouteName() === 'OrderMethodModal') await press(/^Start /);
        model.applyChange = () => {
          if (model.orderMethod !== name) {
            model.checkoutSummary = undefined;
            model.shippingAddress = undefined;
          }
          model.orderMethod = name;
        };
      },
    },
    add: {
      weight: 2,
      getArguments: (screen) => {
        const isRetail = !model.orderMethod || orderMethods[model.orderMethod]!.channel === 'ecom';
        // Don't add a scarce product as a guest if the member's cart already contains it. The merged cart
        // would exceed the stock.
        const isAvailable = (productKey: ProductKey) =>
          !(model.previousSession && /box|cake/.test(productKey) && getCartLines(model)[productKey]);
        const canBuy = (productKey: ProductKey) =>
          products[productKey].isRetail === isRetail &&
          (productKey !== 'bag' || isMember()) &&
          isAvailable(productKey);
        // Allow this step during checkout too, because a link can open a product from there.
        const isReachable = hasCartTab(screen) || screen.route === 'Checkout';
        return isReachable ? (Object.keys(products) as ProductKey[]).filter(canBuy) : [];
      },
      async run(productKey) {
        phone.openLink(`/shop/product/${products[productKey as ProductKey].id}`);
        const { name } = await phone.waitFor(() => {
          const button = phone.readScreen().controls.find((control) => BUY_BUTTON_PATTERN.test(control.name));
          if (!button) throw new Error('The product page has not loaded.');
          return button;
        });
        if (name !== 'Add to Cart') return;
        await press(name);
        planQuantityChange(productKey, 1);
      },
    },
    cart: {
      weight: 5,
      getArguments: (screen) =>
        allowStepIf(hasCartTab(screen) && screen.route !== 'CartHome' && countItems(getCartLines(model)) > 0),
      run: () => press(/^Cart(, \d+)?$/),
    },
    quantity: {
      weight: 1,
      getArguments: (screen) =>
        findProductsInCart(screen).flatMap((productKey) => [`${productKey} 1`, `${productKey} 2`]),
      async run(argument) {
        const [productKey = '', quantity = ''] = argument.split(' ');
        const line = findCartLine(productKey, phone.readScreen())!;
        phone.fireEvent(line.picker, 'press');
        await phone.waitUntilIdle();
        if (!phone.readScreen().controls.some(({ name }) => name === quantity)) return press('Close');
        await press(quantity);
        planQuantityChange(productKey, Number(quantity) - line.quantity);
      },
    },
    remove: {
      weight: 0.5,
      getArguments: findProductsInCart,
      async run(productKey) {
        const { quantity } = findCartLine(productKey, phone.readScreen())!;
        await press(`Remove ${products[productKey as ProductKey].title}`);
        planQuantityChange(productKey, -quantity);
      },
    },
    checkout: createPressStep('CartHome', 'Checkout', 12),
    /** Confirms the order method sheet, which opens at checkout if no order method is selected. */
    shop: {
      weight: 8,
      getArguments: (screen) => allowStepIf(hasEnabledControl(screen, 'OrderMethodModal', 'Start Shopping')),
      async run() {
        await press('Start Shopping');
        model.orderMethod ??= 'online';
      },
    },

    signIn: {
      weight: 5,
      getArguments: (screen) =>
        allowStepIf(hasEnabledControl(screen, 'LoginRegisterChallenge', /Mobile or Email$/)),
      async run() {
        await press(/Mobile or Email$/);
        await press('Email');
        await phone.type('Email', 'member@example.com');
        await phone.type('Password', 'shop-server', { submit: true });
        await phone.waitFor(() => {
          if (!isMember() || /^(SignIn|Login)/.test(phone.getRouteName() ?? ''))
            throw new Error('The sign-in is not complete.');
        });
      },
    },
    skip: createPressStep('LoginRegisterChallenge', 'Skip', 1),
    /** Makes the server process the next matching request without sending a response. */
    loseResponse: {
      weight: 0.3,
      getArguments: ({ route }) =>
        ({
          CartHome: ['PUT carts/*'],
          ProductDetail: ['PUT carts/*'],
          Checkout: ['PUT carts/*', 'POST carts/*/checkout'],
          CheckoutPayment: ['POST payment_requests'],
        })[route] ?? [],
      async run(request) {
        const [method, path] = request.split(' ');
        await phone.callDevEndpoint('PUT', 'switches', {
          rules: [{ method, path, times: 1, loseResponse: true }],
        });
      },
    },
    /**
     * Signs the customer out, either with the button or by expiring the session. The app notices an expired
     * session on launch or on the account page.
     */
    signOut: {
      weight: 0.4,
      getArguments: (screen) => (isMember() && hasCartTab(screen) ? ['start', 'account', 'herself'] : []),
      async run(trigger) {
        if (trigger === 'herself') {
          phone.openLink('/user/profile');
          await press('Sign Out');
        } else {
          await phone.callDevEndpoint('POST', 'sign_out');
          if (trigger === 'start') await restart();
          else phone.openLink('/user');
        }
        await phone.waitFor(() => {
          if (phone.getState().login.auth.userId) throw new Error('The customer is still signed in.');
        });
        applySignOut(model);
      },
    },
    openSignIn: {
      weight: 3,
      getArguments: (screen) => allowStepIf(model.previousSession !== undefined && hasCartTab(screen)),
      run: async () => phone.openLink('/user/orders'),
    },

    /** Presses a button of the open dialog or alert. */
    answer: {
      weight: 20,
      getArguments({ route, controls }) {
        const [alert] = phone.native.alerts;
        if (alert) return alert.buttons.map(({ text = '' }) => text);
        return route === 'ModalDialog'
          ? controls.flatMap(({ isEnabled, name }) => (isEnabled ? name : []))
          : [];
      },
      async run(name) {
        if (name !== 'Cancel Payment') model.applyChange = undefined;
        if (name === 'Apply') model.checkoutSummary = undefined;
        await phone.press('button', name);
        if (name !== 'Continue Payment') return;
        model.confirmedOrder = model.submittedOrder;
        await phone.waitUntilIdle();
        if (!/^(CheckoutPayment|HtmlPaymentForm)$/.test(phone.getRouteName() ?? ''))
          reportViolation(`"Continue Payment" opens the payment\n  but the route is ${phone.getRouteName()}`);
      },
    },
    back: {
      weight: 0.7,
      getArguments: (screen) => allowStepIf(hasEnabledControl(screen, screen.route, 'Back')),
      run: () => phone.goBack(),
    },
    restart: {
      weight: 0.4,
      getArguments: () => [''],
      run: restart,
    },
  };
}
