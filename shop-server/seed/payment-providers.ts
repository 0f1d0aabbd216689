/*
 * Defines the payment methods that the shop offers, with their icons, codes and payment flows.
 * `createPaymentProvider` supplies what most of them have in common, and each entry overrides the
 * rest. Icons are drawn as small SVG images and stored as URLs, so they need no image files.
 */
import { createSvgUrl } from '../wire/svg';
import { defineText, type Text } from '../wire/text';

export interface PaymentProvider {
  id: number;
  name: Text;
  /** HTML. The server replaces "{{contact}}" with the customer's e-mail address or phone number. */
  description: Text;
  iconDataUri: string;
  displayMode: null | 'icon_only';
  paymentGatewayServiceCode: string;
  paymentProviderInternalCode: string;
  /**
   * True only for the credit card with ID 1.
   */
  allowGeneratePaymentToken: boolean;
  /**
   * How customers pay. The app opens a payment page by submitting a form (`form`) or by loading its URL
   * (`page`). With `fetched page`, phones fetch the page's HTML instead. `sheet` is the app's own card form.
   * With `later`, customers pay after ordering.
   */
  paymentFlow: 'form' | 'fetched page' | 'page' | 'sheet' | 'later';
  /**
   * Codes of the channels in which the provider is not offered. An empty list excludes none.
   */
  excludedChannels: string[];
}

/**
 * The white card is inset by 1 on all sides of the 40 by 23 image, which leaves room for its
 * outline. The logo comes last in the SVG, so it is painted over the card and its coloured stripe.
 */
const createCardIcon = (colour: string, logoSvg: string) =>
  createSvgUrl(
    `<rect x="1" y="1" width="38" height="21" rx="3" fill="#ffffff" stroke="#c4c7c9"/><rect x="1" y="5" width="38" height="4" fill="${colour}"/>${logoSvg}`,
    40,
    23,
  );

/**
 * The centres are 5 apart and each radius is 4, so the circles overlap by 3. The slight
 * transparency lets the first one show through.
 */
const circlesLogoSvg =
  '<circle cx="28" cy="15" r="4" fill="#c0322b"/><circle cx="33" cy="15" r="4" fill="#d9a032" opacity=".85"/>';
/**
 * The symbol is drawn as a white line without a fill, so the path should describe strokes and not
 * areas.
 */
const createWalletIcon = (colour: string, symbolPath: string) =>
  createSvgUrl(
    `<rect width="40" height="23" rx="4" fill="${colour}"/><path d="${symbolPath}" fill="none" stroke="#ffffff" stroke-width="2.4" stroke-linecap="round" stroke-linejoin="round"/>`,
    40,
    23,
  );

/**
 * The default exclusion. Providers that share this array must not modify it; cash builds a new one
 * to add "dine_in".
 */
const membershipChannelCodes = ['membership_upgrade'];

/**
 * Kept apart from the bank transfer's description, which only announces that the account number
 * will be sent.
 */
export const bankAccountText = defineText(
  'Lanvoy Sample Bank, account 000-000000-001',
  'Lanvoy 示範銀行（賬號 000-000000-001）',
);

/**
 * The overrides are spread last, so they replace defaults such as the empty description. An
 * `excludedChannels` override replaces the whole list, which is how the cards with an empty list
 * become available for membership upgrades.
 */
const createPaymentProvider = (
  id: number,
  codes: `${string}/${string}`,
  name: Text,
  iconDataUri: string,
  paymentFlow: PaymentProvider['paymentFlow'],
  overrides: Partial<PaymentProvider> = {},
): PaymentProvider => {
  // "cybersource/cybs_vm" gives the gateway code "cybersource" and the internal code "cybs_vm".
  // The parameter's type demands the slash, and the empty defaults satisfy the compiler.
  const [paymentGatewayServiceCode = '', paymentProviderInternalCode = ''] = codes.split('/');
  return {
    id,
    name,
    description: '',
    iconDataUri,
    displayMode: null,
    paymentGatewayServiceCode,
    paymentProviderInternalCode,
    allowGeneratePaymentToken: false,
    paymentFlow,
    excludedChannels: membershipChannelCodes,
    ...overrides,
  };
};

/**
 * IDs don't follow the position: 9 stands before 7 and 8. The sample orders refer to 1 and 7, so
 * these IDs must keep their meaning.
 */
export const paymentProviders: PaymentProvider[] = [
  createPaymentProvider(
    1,
    'cybersource/cybs_vm',
    defineText('Credit card', '信用卡'),
    createCardIcon('#243447', circlesLogoSvg),
    'form',
    {
      allowGeneratePaymentToken: true,
      excludedChannels: [],
    },
  ),
  createPaymentProvider(
    2,
    'cybersource/cybs_vm_token',
    defineText('Saved card', '已儲存的信用卡'),
    createCardIcon('#243447', circlesLogoSvg),
    'form',
    {
      excludedChannels: [],
    },
  ),
  createPaymentProvider(
    3,
    'stripe/stripe',
    defineText('Debit card', '扣賬卡'),
    createCardIcon('#3d5a80', '<rect x="25" y="13" width="10" height="5" rx="1.5" fill="#3d5a80"/>'),
    'sheet',
    { excludedChannels: [] },
  ),
  createPaymentProvider(
    4,
    'card_demo/demo_card',
    defineText('Lanvoy store card', 'Lanvoy 聯營卡'),
    createWalletIcon('#9a3b26', 'M15 6v11h7M25 17l3-7 3 7'),
    'form',
  ),
  createPaymentProvider(
    5,
    'payme/payment_request',
    defineText('Mobile wallet', '手機錢包'),
    createWalletIcon('#2f7f7a', 'M16 4.500h8v14h-8ZM19 15.500h2'),
    'fetched page',
  ),
  createPaymentProvider(
    6,
    'qfpay_overseas/online_checkout',
    defineText('Other e-wallets', '其他電子錢包'),
    createWalletIcon('#3d5a80', 'M13 12l5 4 9-9'),
    'page',
  ),
  // The app only offers this provider on phones that have WeChat installed.
  createPaymentProvider(
    9,
    'qfpay_overseas/wechat_h5_web_mainland_hk',
    defineText('WeChat Pay', '微信支付'),
    createWalletIcon('#2f5d50', 'M11 6h18v10H19l-4 3v-3h-4ZM16 11h1M23 11h1'),
    'fetched page',
  ),
  createPaymentProvider(
    7,
    'customer_manual/bank_transfer',
    defineText('Bank transfer', '銀行轉賬'),
    createWalletIcon('#5b6670', 'M12 10l8-5 8 5M14 11v6M20 11v6M26 11v6M12 18h16'),
    'later',
    {
      description: defineText(
        '<p>We send our account number, the total and your order number to</p><p><b>{{contact}}</b></p>',
        '<p>我們會將收款賬號、總額及訂單編號傳送至</p><p><b>{{contact}}</b></p>',
      ),
    },
  ),
  createPaymentProvider(
    8,
    'cod/cod',
    defineText('Cash', '現金'),
    createWalletIcon('#2f5d50', 'M10 8h20v8H10ZM20 10v4'),
    'later',
    {
      excludedChannels: [...membershipChannelCodes, 'dine_in'],
    },
  ),
];

/**
 * Searches by ID because positions differ: index 6 holds provider 9. An unknown ID gives
 * undefined.
 */
export const findPaymentProvider = (id: number) => paymentProviders.find((provider) => provider.id === id);
