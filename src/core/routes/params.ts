import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { TranslationKey } from '../locale';
import type { Navigator } from '../navigator';
import type { OrderMethod } from '../order-method';
import type {
  Article,
  Cart,
  Country,
  CouponToken,
  CustomerRank,
  DeliveryAddress,
  Json,
  Order,
  ReturnRequest,
  Shipment,
  Sku,
  Store,
  StoreOrWarehouse,
} from '../records';
import type { DineInCart } from '../store/cart';

type Id = number | string;

/** The destination to open after the sign-in. */
export interface AttemptedPathAndParams {
  path?: string;
  routeName?: string;
  params?: Record<string, Json> | null;
  /** Keeps the current screen open after the sign-in, so that the customer can continue there. */
  staysOnScreen?: true;
}

/** The filters of a product list, such as `brandCode`. */
export type RouteFilters = Record<string, Json>;

export interface DialogButton {
  text?: string;
  onPress?: () => void;
  primary?: boolean;
  secondary?: boolean;
  tertiary?: boolean;
  outlined?: boolean;
  disabled?: boolean;
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Keeps the dialog open after a press, so `onPress` has to close it. */
  ignoreCloseModal?: boolean;
}

export interface DialogOptions {
  title?: string;
  /** The URL of an image that is shown above the text. */
  banner?: string;
  html?: string;
  text?: string;
  renderContent?: () => ReactNode;
  buttons?: DialogButton[];
  /** Whether a press outside the dialog closes it. Defaults to true. */
  dismissable?: boolean;
  showCloseButton?: boolean;
  position?: 'center' | 'flex-start' | 'flex-end';
  /** Called if the customer closes the dialog without pressing one of its buttons. */
  onRequestClose?: () => void;
  onModalShow?: () => void;
  /** Styles by HTML tag name. */
  htmlTagsStylesOverride?: Record<string, TextStyle>;
  htmlContainerStylesOverride?: StyleProp<ViewStyle>;
  headerStylesOverride?: StyleProp<ViewStyle>;
  headerTextStylesOverride?: StyleProp<TextStyle>;
}

type DialogKeyOf<Key> = Key extends `screens.modalDialog.modalParams.${infer Name}.title` ? Name : never;

/** The names of the dialog presets. */
export type DialogKey = DialogKeyOf<TranslationKey>;

interface DialogPresetOptions {
  /** The dialog preset. It provides all options that are not set here. */
  key?: DialogKey;
  onContinue?: () => void;
  onCancel?: () => void;
  /** Called when this dialog is closed or replaced by another dialog, even if it was never visible. */
  onDismissed?: () => void;
  onNavToOrder?: () => void;
  onNavToCoupons?: () => void;
  /** The initial quantity of the quantity dialog. `min` and `max` are its inclusive limits. */
  value?: number | string | null;
  min?: number | string | null;
  max?: number | string | null;
  onUpdate?: (quantity: number) => void;
  /** This parameter and `scanNotRecognizedAction` are passed on to the NFC or QR code scanner. */
  orderMethod?: Json;
  scanNotRecognizedAction?: string;
}

export interface SelectorRow {
  label: string;
  value?: Json;
  selected?: boolean;
  disabled?: boolean;
  [field: string]: Json;
}

interface SelectorDialogParams {
  title?: string;
  data?: SelectorRow[];
  /** Called with all rows after a selection. Only the selected row has `selected: true`. */
  onChange?: (rows: SelectorRow[]) => void;
  /**
   * Whether selecting a row calls `onChange` and closes the dialog. Defaults to true. If this is false,
   * `headerRight` has to submit the selection.
   */
  changeOnSelect?: boolean;
  dismissable?: boolean;
  headerRight?: { text?: string; onPress?: (rows: SelectorRow[]) => void };
}

interface BackButtonParams {
  /** Replaces the back button's action. Payment screens hide the button while this is not set. */
  headerLeftOnPress?: (() => void) | null;
}

interface ProductListParams {
  title?: string;
  filters?: RouteFilters;
  searchMode?: boolean;
  headerTitle?: () => ReactNode;
  headerRight?: () => ReactNode;
}

interface AddressListParams {
  title?: string;
  headerTitle?: string;
  isModal?: boolean;
  selectable?: boolean;
  selectedAddress?: Partial<DeliveryAddress> | null;
  /** Called with the selected address, or without an argument if that address has been deleted. */
  onSelect?: (address?: DeliveryAddress) => void;
  onAddAddress?: () => void;
}

interface AddressFormParams extends BackButtonParams {
  headerTitle?: string;
  isModal?: boolean;
  /** Whether the form was opened to select an address for an order. */
  selectable?: boolean;
  address?: Partial<DeliveryAddress> | null;
  onRefresh?: (options: { silent: boolean }) => void;
  /** Called with the saved address, or without an argument if the address has been deleted. */
  onSelect?: (address?: DeliveryAddress) => void;
}

interface ArticleParams {
  id?: Id;
  articleId?: Id;
  article?: Article;
  title?: string;
  onShare?: () => void;
  enableShareButton?: boolean;
}

interface ContentPageParams {
  id?: Id;
  slug?: string;
  code?: string;
  title?: string | null;
  url?: string;
  urlReplace?: Record<string, unknown>;
}

interface CouponUsageParams {
  mode?: string;
  store?: Store | null;
  cartId?: Cart['id'];
  onApplyCouponTokenSuccess?: (...results: Json[]) => void;
  onApplyCouponTokenFailure?: (...results: Json[]) => void;
  onRemoveCouponTokenSuccess?: (...results: Json[]) => void;
  onRemoveCouponTokenFailure?: (...results: Json[]) => void;
}

interface CouponTokenParams extends CouponUsageParams {
  couponTokenId?: Id;
  couponTokenSecret?: string;
  couponUsageId?: Id;
  redeemCouponTaskId?: Id;
  token?: string;
  couponId?: Id;
  transfer?: string;
  usedAt?: string | null;
  title?: string;
}

interface ProductParams {
  productId?: Id;
  colorOptionId?: Id | null;
  sku?: Partial<Sku>;
  quantity?: number;
  groupUuid?: string;
  fromShoppingCart?: boolean;
  quickAddMode?: boolean;
  couponToken?: CouponToken;
  addToCartActions?: Json[];
  addItemToCartSuccessAction?: 'stay' | 'back' | 'backToTop';
  addToCartSuccessMessage?: string;
  onAddToCartSuccess?: () => void;
  trackingData?: { refererProductId?: Id; eventData?: Json };
  onShare?: () => void;
}

interface StoreListParams {
  mode?: string;
  initScreen?: string;
  selectedStore?: Partial<StoreOrWarehouse> | null;
  /**
   * Lists only the stores with these codes. An empty array lists no stores, and any value other than an array
   * lists all stores.
   */
  filterStoreByCode?: Json;
  enableWarehouse?: boolean;
  enableClear?: boolean;
  cartShipmentId?: Id;
  filters?: Json;
  isModal?: boolean;
  /**
   * Called with the selected store, or with null if the selection is cleared. With `enableWarehouse`, the
   * store may also be the online warehouse.
   */
  onSelect?: (store: Store | null) => void;
}

/** The category or the tag by which articles are filtered, but never both. A tag's name is also its code. */
export type ArticleFilters = Partial<Record<'categories' | 'tags', { name: string; code: string }>>;

interface FilterModalParams {
  filters?: Json;
  refinedFilters?: Json;
  onApply?: (filters: Json) => void;
}

/** The parameters that a filter page sets for its header. */
interface FilterPageParams {
  name?: string | null;
  filterType?: string;
  /** Clears the selection. Undefined if nothing is selected. */
  onClear?: () => void;
  onReset?: () => void;
}

interface FilterOptionsParams extends FilterPageParams {
  /** The response field that contains the options when `next` loads another page. */
  id?: string;
  code?: string | null;
  data?: Json;
  next?: Json;
  allowEmpty?: boolean;
}

/** The parameters that the sign-in and registration screens pass on to each other. */
interface SignInStepParams {
  attemptedPathAndParams?: AttemptedPathAndParams | null;
  phoneNumber?: string;
  countryCallingCode?: string;
  actions?: Json[];
  availableRanks?: CustomerRank[];
  selectedRank?: CustomerRank | null;
  extraData?: Json;
}

interface SignInModalParams {
  attemptedPathAndParams?: AttemptedPathAndParams | null;
  onSkip?: () => void;
}

interface SignInFormParams extends SignInStepParams {
  /** Sets the title to the translation of "navigation.<mode>.title". */
  mode?: string;
}

interface MembershipPurchaseParams {
  rank?: Partial<CustomerRank> & { payload?: Json };
}

interface OrderParams {
  orderId?: Id;
  orderReferenceNumber?: string;
  checkoutType?: string;
}

interface WebPageParams {
  pageUrl?: string;
  /** The screen sets this parameter and the following ones for its header. */
  canGoBack?: boolean;
  canGoForward?: boolean;
  goBack?: () => void;
  goForward?: () => void;
  reload?: () => void;
  /** Opens the page outside the app. */
  openUrl?: () => void;
}

interface CountryPickerParams {
  /** The name of the country list to fetch, such as "registration". */
  filterBy?: string;
  isDisplayCountryCallingCode?: boolean;
  onSelectCountry?: (country: Country) => void;
}

export interface OrderMethodResult {
  /** The updated cart, or the stored cart if no update was needed. */
  cart: Partial<Cart>;
  dineInCart: DineInCart;
  /** The previous order method. */
  orderMethod: OrderMethod;
}

/**
 * Reports whether the change was saved. The sheet then closes or, if `succeeded` is false, stays open for a
 * retry.
 */
type DoneCallback = (succeeded?: boolean) => void;

interface CheckoutParams {
  cart?: Cart;
  isDineInOrderPlaced?: boolean;
  showThankyouMessage?: boolean;
}

/** The parameters of each route. Routes that are not listed accept none. */
export interface RouteParams {
  AccountHome: { isUserLoggedIn?: boolean; userAvatarUrl?: string | null };
  Addresses: AddressListParams;
  AddressesHome: AddressListParams;
  AddressesModal: AddressListParams;
  AddressEdit: AddressFormParams;
  ApplyCouponModal: {
    commerceType?: string;
    onApplyPromoCode?: (token: string, done: DoneCallback) => void;
    /** Called if the server requires a sign-in for promo codes, after the sheet has closed. */
    onRequestLogin?: () => void;
  };
  ApplyDeliveryNoteModal: {
    defaultValue?: string | null;
    onApplyDeliveryNote?: (note: string | null, done: DoneCallback) => void;
  };
  ArticleDetail: ArticleParams;
  ArticleFilterModal: { filters?: ArticleFilters; onApply?: (filters: ArticleFilters) => void };
  AssignOrderModal: {
    referenceNumber?: string;
    data?: string;
    inAppCameraScanData?: string;
    skipConfirmation?: boolean;
  };
  AssistanceRequestAttendedModalDialog: { title?: string; body?: string };
  Brand: ProductListParams;
  BrowserHome: WebPageParams;
  CameraModal: { scanNotRecognizedAction?: string; orderMethod?: Json };
  Cart: { kiosk?: Json };
  CartHome: { title?: string; kiosk?: Json };
  Category: ProductListParams;
  Checkout: CheckoutParams;
  CheckoutComplete: OrderParams;
  CheckoutModal: CheckoutParams;
  CheckoutOrderConfirmationModal: { cart?: Cart; checkoutType?: string };
  CheckoutPaymentModal: { order?: Order; checkoutType?: string };
  CheckoutPayment: BackButtonParams & { order?: Order; checkoutType?: string; title?: string };
  CountryPicker: CountryPickerParams;
  CountryPickerHome: CountryPickerParams;
  CouponDetail: { couponId?: Id; title?: string };
  CouponsModal: CouponUsageParams;
  CouponTokenDetail: CouponTokenParams;
  CouponTokenDetailByToken: CouponTokenParams;
  CouponTokensGroup: { filters?: { couponId?: Id }; schemaType?: string; title?: string };
  CouponTokenTransferTransactionsHome: { schemaType?: string };
  CustomerRankDetail: {
    name?: string | null;
    description?: string | null;
    shortDescription?: string | null;
    extraData?: Json;
  };
  CustomerRanksHome: { extraData?: Json };
  Department: ProductListParams;
  DineInOrderComplete: OrderParams;
  DineInOrderPlaced: CheckoutParams;
  Development: { section?: string };
  DiscoverHome: { onShare?: (() => void) | null };
  EmailTokenAuthentication: SignInStepParams & { email?: string; guestToken?: string };
  ExpiredCouponDetail: CouponTokenParams;
  Favourites: { title?: string };
  FilterBrand: FilterOptionsParams;
  FilterCategory: FilterOptionsParams;
  FilterColorMaster: FilterOptionsParams;
  FilterSizeMaster: FilterOptionsParams;
  FiltersHome: FilterPageParams;
  Group: ProductListParams;
  HtmlPaymentForm: BackButtonParams & {
    title?: string;
    order?: Order;
    checkoutType?: string;
    htmlHeaders?: Record<string, string>;
    paymentUrl?: string;
    paymentUrlMethod?: string;
    paymentParams?: Record<string, Json>;
    shouldShowWebviewError?: Json;
    shouldStartLoadWithRequest?: Json;
  };
  ImageViewerModal: { url?: string };
  Label: ProductListParams;
  LoginRegisterChallenge: SignInModalParams;
  LoginRegisterModal: SignInModalParams;
  Maintenance: { url?: string; html?: string; themeConfig?: Record<string, string> };
  MemberCheckout: MembershipPurchaseParams;
  MemberCheckoutHome: MembershipPurchaseParams;
  MemberCheckoutModal: MembershipPurchaseParams;
  ModalDialog: DialogOptions & DialogPresetOptions;
  MoreMenuHome: { title?: string | null };
  MoreMenuItem: ContentPageParams;
  MoreMenuModal: { title?: string | null };
  NetworkConnectionModal: { requireReload?: boolean };
  NfcScan: { orderMethod?: Json; scanNotRecognizedAction?: string };
  Notifications: { pushMessageId?: Id };
  NotificationsHome: { pushMessageId?: Id };
  OpenTableModal: {
    orderMethodCode?: string;
    cartId?: Id;
    inAppCameraScanData?: string;
    onContinue?: () => void;
    onCancel?: () => void;
    /** Any other parameters of the link. They identify the table. */
    [key: string]: Json;
  };
  OrderDetail: OrderParams & {
    referenceNumber?: string;
    /** A new value reloads the order if the screen is already open. */
    changedAt?: number;
    /** The time at which the customer left a pending payment. A new value also reloads the order. */
    unsettledAt?: number;
  };
  OrderMethodModal: {
    code?: string;
    storeCode?: string;
    /**
     * Whether the customer selected this order method and store in the app. If a link selected them instead,
     * the app asks for confirmation before it replaces the current order method.
     */
    isChosen?: boolean;
    /** The link to open once the order method has changed. `onContinue` is not called in this case. */
    continue?: string;
    continueButtonLabel?: string;
    onContinue?: (result: OrderMethodResult) => void;
    onCancel?: (sheet: { navigation: Navigator }) => void;
  };
  Owned: { title?: string };
  Page: ContentPageParams;
  PageById: ContentPageParams;
  PageModal: ContentPageParams;
  PasswordChange: { headerRightOnPress?: () => void; passwordSetByUser?: boolean };
  ProductDetail: ProductParams;
  ProductFilterModal: FilterModalParams;
  ProductQuickAddModal: ProductParams;
  Products: ProductListParams;
  ProductSearch: ProductListParams;
  RedeemCouponByCodeModal: { onRedemptionCompleted?: (...results: Json[]) => void };
  Register: SignInStepParams & { email?: string; emailToken?: string };
  RegisterThankyou: Pick<SignInStepParams, 'attemptedPathAndParams'>;
  ReturnDetail: { orderId?: Id; order?: Order };
  ReturnRequest: {
    orderId?: Id;
    shipments?: Shipment[];
    returnRequests?: ReturnRequest[] | null;
    currencyCode?: string | null;
    onRefreshOrder?: () => void;
  };
  SelectorDialog: SelectorDialogParams;
  ShopHome: { onSearchButtonPress?: () => void };
  ShopNextLevel: { pageUrl?: string };
  SignIn: SignInFormParams;
  SignInEmail: SignInFormParams;
  SignInEmailOnly: SignInFormParams;
  SignInMobile: SignInFormParams;
  SignInMobileOnly: SignInFormParams;
  SortOption: FilterOptionsParams;
  SmsAuthentication: SignInStepParams & { title?: string; headerTransparent?: boolean };
  StoreDetail: { storeId?: Id };
  StoreFilterModal: FilterModalParams;
  StoreLocatorFullScreen: StoreListParams;
  StoreLocatorHome: StoreListParams;
  StoreLocatorModal: StoreListParams;
  UsedCouponDetail: CouponTokenParams;
  UsedVouchersHome: { schemaType?: string };
  UserNotifications: { pushMessageId?: Id };
  VouchersHome: { schemaType?: string };
  WebBrowserModal: WebPageParams;
}
