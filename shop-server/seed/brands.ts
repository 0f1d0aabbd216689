import { orderMethods, themeConfiguration } from './theme';

const methodOf = (code: string) => orderMethods.find((method) => method.code === code);

interface Brand {
  currencyCode: string;
  /** These take the place of the sample's. */
  settings: Record<string, unknown>;
}

/** Other brands on the sample's products. They set as little as a small brand would. */
export const brands: Record<string, Brand> = {
  /** A food chain in Taiwan with one shop, where customers take away or sit down. It takes no cards and has no points. */
  food: {
    currencyCode: 'TWD',
    settings: {
      'phone.country_calling_code.default': '886',
      'theme.mobile.config': {
        variables: { colors: themeConfiguration.variables.colors },
        available_order_method: [
          { ...methodOf('takeAway'), enable_stores: ['K01'], auto_apply: true },
          methodOf('dineIn'),
        ],
        hide_loyalty_points: true,
        screens: { checkout: { payment_icons: { android: [], ios: [] } } },
        ui: { bottom_tab_bar: { items: { display: ['shop', 'cart', 'account'] } } },
      },
    },
  },
  /** A dark fashion label that sells online only, to members. */
  fashion: {
    currencyCode: 'HKD',
    settings: {
      'theme.mobile.config': {
        variables: {
          colors: {
            layout: { background: '#15161a', text: '#f4f4f4' },
            // White texts are too faint on the network's own blue.
            ui: { facebook: themeConfiguration.variables.colors.ui.facebook },
          },
        },
        start_screen: { guest: 'LoginRegisterModal' },
        available_order_method: [{ ...methodOf('ecom'), select_store_by: 'warehouse', auto_apply: true }],
        ui: { bottom_tab_bar: { items: { display: ['shop', 'cart', 'account'] } } },
      },
    },
  },
};
