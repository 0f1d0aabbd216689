/**
 * Assembles the configuration that sets the app's look, order methods, screens and navigation.
 * Generated store codes go into the order methods, and these join the colours, images and screen
 * options in one exported object. Everything is plain data, built once when the module loads, and
 * some arrays are shared by reference between its parts. Placeholders such as `{{origin}}` are
 * still literal text here, so whatever serves the configuration has to fill them in. The shop
 * codes run from `S01` to `S12`, since the index starts at 0 and the number is padded to two
 * digits.
 */
const shopCodes = Array.from({ length: 12 }, (_, index) => `S${String(index + 1).padStart(2, '0')}`);
/**
 * Gives `K01` to `K08`, all of which are enabled for `takeAway`. The dine-in methods name their
 * stores by hand instead, so a change to the length here doesn't affect them.
 */
const restaurantCodes = Array.from({ length: 8 }, (_, index) => `K${String(index + 1).padStart(2, '0')}`);

/**
 * Lighter than the palette's `disable` colour, which would make disabled buttons look like secondary buttons.
 */
const disabledButtonColours = { background: '#e4e4e4', border: '#e4e4e4', text: '#5c5c5c' };

/** The brand's colours and images. Keep a contrast of at least 4.5:1 between text and background. */
const themeVariables = {
  colors: {
    base: {
      primary: '#9a3b26',
      secondary: '#6f6f6f',
      disable: '#6f6f6f',
      info: '#5c5c5c',
      gray500: '#6b6b6b',
      pending: '#8a5a00',
      warning: '#a3500f',
    },
    layout: { border: '#8e8e8e' },
    ui: {
      bottom_tab_navigator: { big_button: { icon: '#ffffff' } },
      button: {
        filled_disable: disabledButtonColours,
        secondary_disable: disabledButtonColours,
        tertiary_disable: disabledButtonColours,
      },
      camera: { overlay: '#000000aa' },
      facebook: { background: '#1569d8' },
      hr_line: { text: '#6b6b6b' },
      input: { disable: { border: '#d6d6d6' }, selection_list: { item: { text_active: '#282828' } } },
      login_register: {
        logo: '#ffffff',
        login_button: { background: '#ffffff', border: '#ffffff', text: '#282828' },
      },
      product_addons: { required_label: { incomplete: { text: '#954300' } } },
      toast: {
        default: { background: '#000000cc' },
        warning: { background: '#a3500f', text: '#ffffff' },
      },
    },
    // Override the default colours, which make the dine-in banner look like an error message.
    elements: { dine_in_banner: { background: { highlight: '#f7ece4' }, text: { highlight: '#9a3b26' } } },
  },
  logo: '{{origin}}/dev/pictures/logo.svg',
  login_bg_image: '{{origin}}/dev/pictures/welcome-mobileLarge.png',
};

/**
 * Only `ecom` is marked as the default. The other methods set `top_level_category` to `menu`,
 * which must stay equal to the code of the kitchen's category in the taxonomy. `dineInPreOrder`
 * and `dineIn` have the same channel and commerce type, so only `code` reliably tells them apart:
 * the first lets the customer select the store, while the second takes it from an NFC tag or a QR
 * code. `ui_position` is a string for most methods but an array for `dineIn`, so code that reads
 * it must accept both.
 */
export const orderMethods = [
  {
    code: 'ecom',
    commerce_channel: 'ecom',
    select_store_by: { user: true, warehouse: true },
    default_store: 'warehouse',
    delivery_type_for_warehouse: 'shipped_from_warehouse',
    default_method: true,
    ui_position: 'panel|dropdown',
    enable_stores: shopCodes,
  },
  {
    code: 'delivery',
    commerce_channel: 'delivery',
    select_store_by: 'deliveryAddress',
    delivery_type: 'delivered_by_store',
    top_level_category: 'menu',
    ui_position: 'panel|dropdown',
  },
  {
    code: 'takeAway',
    commerce_channel: 'take_away',
    select_store_by: 'user',
    delivery_type: 'collect_at_store',
    extra_cart_meta: { dining_mode: 'pickup' },
    checkout_require_take_away_time: true,
    top_level_category: 'menu',
    ui_position: 'panel|dropdown',
    enable_stores: restaurantCodes,
  },
  {
    code: 'dineInPreOrder',
    commerce_channel: 'dine_in',
    commerce_type: 'dineIn',
    select_store_by: 'user',
    delivery_type: 'take_home',
    top_level_category: 'menu',
    ui_position: 'panel|dropdown',
    enable_stores: ['K01', 'K02'],
  },
  {
    code: 'dineIn',
    commerce_channel: 'dine_in',
    commerce_type: 'dineIn',
    select_store_by: { nfc: true, qr_code: true },
    delivery_type: 'take_home',
    enable_dine_in_self_checkout: { store: ['K01'] },
    enable_dine_in_qr_code_checkout: true,
    top_level_category: 'menu',
    ui_position: ['panel|button', 'tabBar|qrCode'],
  },
];

/**
 * `screenOptions` turns each name into an entry with `available: true`, in this order. To add or
 * drop an entry in the override, edit this list instead of the mapped result.
 */
const accountMenuItemNames = [
  'currentCustomerRank',
  'myAddresses',
  'favourites',
  'referral',
  'vouchers',
  'usedCoupons',
  'usedVouchers',
  'couponTokenTransferTransactions',
  'pointsHistory',
  'points',
  'paymentProviderTokens',
  'reservations',
  'stores',
  'news',
];

/**
 * Android and iOS get this same array, so an edit changes the icons on both. Give one platform its
 * own list if they need to differ.
 */
const paymentIconNames = ['PaymentIconVisa', 'PaymentIconMastercard', 'PaymentIconJcb'];

/**
 * Becomes `screens` in the theme. Under `home`, delivery and take-away share one content group,
 * and the two kinds of dine-in share another, while `ecom` has no entry. In the cart's price
 * details, the sign of an amount decides whether a row appears: a discount of -20 meets
 * `lessThanZero`, but 0 meets neither that nor `greaterThanZero`, so empty fees and discounts stay
 * hidden. The subtotal and total have no such condition.
 */
const screenOptions = {
  home: {
    delivery: { content_group: 'mobile_home_kitchen' },
    take_away: { content_group: 'mobile_home_kitchen' },
    dine_in: { content_group: 'mobile_home_dine_in' },
    dine_in_pre_order: { content_group: 'mobile_home_dine_in' },
  },
  search: {
    content_sequence: ['categoryThumbnailMenu', 'contentGroups'],
    show_category_label: true,
    check_store_closed: true,
    check_checkout_disabled: true,
    enable_dine_in_call_for_service_menu: true,
  },
  products: { header: { enable_search: true, enable_category_list: true }, enable_quick_add_item: false },
  product_detail: {
    enable_quantity_input: true,
    enable_sticky_footer: true,
    footer_display: 'row',
    description_content_group: { content_group: 'product_notice', template: 'Text' },
  },
  cart: {
    price_details: [
      { code: 'subtotalWithQty', visibility: 'visible' },
      { code: 'deliveryFee', visibility: 'greaterThanZero' },
      { code: 'serviceCharge', visibility: 'greaterThanZero' },
      { code: 'discount', visibility: 'lessThanZero' },
      { code: 'total', visibility: 'visible' },
    ],
    delivery_disclaimer: { ecom: { content_group: 'cart_notice', template: 'Text' } },
  },
  checkout: { payment_icons: { android: paymentIconNames, ios: paymentIconNames } },
  order_method: { store_locator: { enable_filter: true } },
  store_detail: { enable_open_map_link: true },
  store_locator: {
    filter: { meta_query_suffix: { amenities: 'exist_all' } },
    selectable_list_item: { show_opening_hours: true },
  },
  coupons: { enable_filters: true },
  my_coupons: { enable_filters: true },
  coupon_token_detail: { qrcode: { enable_value: true, enable_clock: true, enable_countdown: true } },
  member_qrcode: {
    enable_clock: true,
    enable_expires_time: true,
    enable_rank_color: true,
    enable_rank_expires_time: true,
  },
  reservations: { item: { enable_thumbnail: true } },
  referral: { content_group: 'referral_banner', banner_with_margin: true, banner_corner_radius: 12 },
  profile: { enable_apply_referral_code: true },
  account: {
    account_header: {
      config_options: {
        next_tier_progress: true,
        most_recent_points_expiry: true,
        points: true,
        spending: true,
        info_page: true,
      },
    },
    menu_items_override: accountMenuItemNames.map((name) => ({ name, available: true })),
  },
};

/**
 * Members and guests start on the same screen. `big_button_item` refers to an entry of the tab
 * bar's `display` list, so renaming or removing `scan` there means changing it here too. The price
 * summary is separate from the cart's `price_details`: it uses `subtotal` instead of
 * `subtotalWithQty` and adds rows for vouchers and points, so a new kind of charge has to be added
 * to both lists.
 */
export const themeConfiguration = {
  variables: themeVariables,
  start_screen: { member: 'App', guest: 'App' },
  ratio_store_detail: '4:3',
  ratio_store_locator_thumbnail: '3:2',
  // Crop the picture, so that most phones show a coupon's QR code without scrolling.
  ratio_coupon_detail: '16:9',
  ratio_content_group_carousel: '8:9',
  ratio_content_group_banner3_col: '4:3',
  ratio_content_group_banner4_col: '4:3',
  enable_share: true,
  enable_plp_swatch: true,
  enable_get_phone_token_via_whats_app: true,
  enable_membership_selection: true,
  quick_register: false,
  enable_user_profile_check: true,
  show_total_spending: true,
  total_spending_window_in_months: 12,
  available_order_method: orderMethods,
  custom_routes: [{ from: 'en-HK/treats$', to: 'USER_COUPONS' }],
  ui: {
    bottom_tab_bar: {
      items: {
        display: ['home', 'shop', 'scan', 'cart', 'account'],
        scan: {
          enable_qr_code_scan: true,
          enable_nfc_scan: true,
          scan_not_recognized_action: 'assign_order',
        },
      },
      show_label: true,
      big_button_item: 'scan',
    },
    membership_card: { enable_member_qrcode: true },
    // The app's default rows, but without the discount if there is none.
    order_total_detail: {
      price_summary: [
        { code: 'subtotal', visibility: 'visible' },
        { code: 'deliveryFee', visibility: 'greaterThanZero' },
        { code: 'serviceCharge', visibility: 'greaterThanZero' },
        { code: 'voucher', visibility: 'lessThanZero' },
        { code: 'discount', visibility: 'lessThanZero' },
        { code: 'points', visibility: 'greaterThanZero' },
        { code: 'total', visibility: 'visible' },
      ],
    },
    product_card: { max_no_of_custom_label: 2 },
  },
  screens: screenOptions,
};
