import { orderMethods, themeConfiguration } from './theme';

const findOrderMethod = (code: string) => orderMethods.find((method) => method.code === code);

interface BrandPreset {
  currencyCode: string;
  /** Settings that override those of the sample shop. */
  settings: Record<string, unknown>;
}

/**
 * Brands that tests can use instead of the sample shop. They sell the same products but set only a few theme
 * options, so the app uses its defaults for the rest.
 */
export const brandPresets: Record<string, BrandPreset> = {
  /** A restaurant in Taiwan that offers take-away and dine-in. It hides card logos and loyalty points. */
  food: {
    currencyCode: 'TWD',
    settings: {
      'phone.country_calling_code.default': '886',
      'theme.mobile.config': {
        variables: { colors: themeConfiguration.variables.colors },
        available_order_method: [
          { ...findOrderMethod('takeAway'), enable_stores: ['K01'], auto_apply: true },
          findOrderMethod('dineIn'),
        ],
        hide_loyalty_points: true,
        screens: { checkout: { payment_icons: { android: [], ios: [] } } },
        ui: { bottom_tab_bar: { items: { display: ['shop', 'cart', 'account'] } } },
      },
    },
  },
  /** A fashion label with a dark theme. It only sells online, and guests start on the sign-in screen. */
  fashion: {
    currencyCode: 'HKD',
    settings: {
      'theme.mobile.config': {
        variables: {
          colors: {
            layout: { background: '#15161a', text: '#f4f4f4' },
            // Use a darker blue than Facebook's brand colour, because white text has too little contrast on
            // the original.
            ui: { facebook: themeConfiguration.variables.colors.ui.facebook },
          },
        },
        start_screen: { guest: 'LoginRegisterModal' },
        available_order_method: [
          { ...findOrderMethod('ecom'), select_store_by: 'warehouse', auto_apply: true },
        ],
        ui: { bottom_tab_bar: { items: { display: ['shop', 'cart', 'account'] } } },
      },
    },
  },
};
