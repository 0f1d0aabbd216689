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
  Shipment,
  Sku,
  Store,
  StoreChoice,
} from '../records';
import type { DineInCart } from '../store/cart';

type Id = number | string;

/** The destination to open after signing in. */
export interface AttemptedPathAndParams {
  path?: string;
  routeName?: string;
  params?: Record<string, Json> | null;
  /** Nothing else opens: the customer goes on where the sign-in was asked for. */
  staysOnScreen?: true;
}

/** The filters of a product list, by code. */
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
  /** Leaves it to `onPress` to close the dialog. */
  ignoreCloseModal?: boolean;
}

export interface DialogFields {
  title?: string;
  /** The URL of a picture above the text. */
  banner?: string;
  html?: string;
  text?: string;
  renderContent?: () => ReactNode;
  buttons?: DialogButton[];
  /** Whether a press outside the dialog closes it; true by default. */
  dismissable?: boolean;
  /** A cross beside the title. */
  showCloseButton?: boolean;
  position?: 'center' | 'flex-start' | 'flex-end';
  /** Called when the dialog is closed other than by one of its buttons. */
  onRequestClose?: () => void;
  onModalShow?: () => void;
  /** By tag name. */
  htmlTagsStylesOverride?: Record<string, TextStyle>;
  htmlContainerStylesOverride?: StyleProp<ViewStyle>;
  headerStylesOverride?: StyleProp<ViewStyle>;
  headerTextStylesOverride?: StyleProp<TextStyle>;
}

type DialogOf<Key> = Key extends `screens.modalDialog.modalParams.${infer Name}.title` ? Name : never;

/** The names of the dialog presets. */
export type DialogKey = DialogOf<TranslationKey>;

interface ReadyMadeDialog {
  /** A preset, which supplies the fields that are left out. */
  key?: DialogKey;
  onContinue?: () => void;
  onCancel?: () => void;
  /** The route is gone or shows another dialog, whether or not this one was ever shown or answered. */
  onDismissed?: () => void;
  onNavToOrder?: () => void;
  onNavToCoupons?: () => void;
  /** The quantity to start with and its bounds, both included. */
  value?: number | string | null;
  min?: number | string | null;
  max?: number | string | null;
  onUpdate?: (quantity: number) => void;
  /** Passed on to the chosen scanner. */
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

interface SelectorDialog {
  title?: string;
  data?: SelectorRow[];
  /** Gets all rows, the chosen one marked as selected. */
  onChange?: (rows: SelectorRow[]) => void;
  /** Without it a choice only moves the mark, and `headerRight` acts on it. */
  changeOnSelect?: boolean;
  dismissable?: boolean;
  headerRight?: { text?: string; onPress?: (rows: SelectorRow[]) => void };
}

interface PublishedBack {
  /** Takes the place of going back; without it there is no back button. */
  headerLeftOnPress?: (() => void) | null;
}

interface ProductList {
  title?: string;
  filters?: RouteFilters;
  searchMode?: boolean;
  headerTitle?: () => ReactNode;
  headerRight?: () => ReactNode;
}

interface AddressList {
  title?: string;
  headerTitle?: string;
  isModal?: boolean;
  selectable?: boolean;
  selectedAddress?: Partial<DeliveryAddress> | null;
  /** Gets nothing when the selected address has been deleted. */
  onSelect?: (address?: DeliveryAddress) => void;
  onAddAddress?: () => void;
}

interface AddressForm extends PublishedBack {
  headerTitle?: string;
  isModal?: boolean;
  address?: Partial<DeliveryAddress> | null;
  onRefresh?: (options: { silent: boolean }) => void;
  /** Gets the saved address, or nothing after a delete. */
  onSelect?: (address?: DeliveryAddress) => void;
}

interface ArticlePage {
  id?: Id;
  articleId?: Id;
  article?: Article;
  title?: string;
  onShare?: () => void;
  enableShareButton?: boolean;
}

interface ContentPage {
  id?: Id;
  slug?: string;
  code?: string;
  title?: string | null;
  url?: string;
  urlReplace?: Record<string, unknown>;
}

interface CouponUse {
  mode?: string;
  store?: Store | null;
  cartId?: Cart['id'];
  onApplyCouponTokenSuccess?: (...results: Json[]) => void;
  onApplyCouponTokenFailure?: (...results: Json[]) => void;
  onRemoveCouponTokenSuccess?: (...results: Json[]) => void;
  onRemoveCouponTokenFailure?: (...results: Json[]) => void;
}

interface CouponTokenPage extends CouponUse {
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

interface ProductPage {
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

interface StoreList {
  mode?: string;
  initScreen?: string;
  selectedStore?: Partial<StoreChoice> | null;
  /** A list, also an empty one, restricts the stores; anything else means all. */
  filterStoreByCode?: Json;
  enableWarehouse?: boolean;
  enableClear?: boolean;
  cartShipmentId?: Id;
  filters?: Json;
  isModal?: boolean;
  /** Gets null when the choice is cleared, and with `enableWarehouse` possibly the warehouse entry. */
  onSelect?: (store: Store | null) => void;
}

/** At most one category or one tag; a tag's text is both its name and its code. */
export type ArticleFilters = Partial<Record<'categories' | 'tags', { name: string; code: string }>>;

interface FilterSheet {
  filters?: Json;
  refinedFilters?: Json;
  onApply?: (filters: Json) => void;
}

/** The parameters that a filter page sets for its header. */
interface FilterPage {
  name?: string | null;
  filterType?: string;
  /** Clears the selection; absent when nothing is selected. */
  onClear?: () => void;
  onReset?: () => void;
}

interface FilterOptions extends FilterPage {
  /** The list in which further pages come. */
  id?: string;
  code?: string | null;
  data?: Json;
  next?: Json;
  allowEmpty?: boolean;
}

/** What the sign-in and registration steps pass on to each other. */
interface SignInStep {
  attemptedPathAndParams?: AttemptedPathAndParams | null;
  phoneNumber?: string;
  countryCallingCode?: string;
  actions?: Json[];
  availableRanks?: CustomerRank[];
  selectedRank?: CustomerRank | null;
  extraData?: Json;
}

interface SignInEntry {
  attemptedPathAndParams?: AttemptedPathAndParams | null;
  onSkip?: () => void;
}

interface SignInForm extends SignInStep {
  /** Names the title: "navigation.<mode>.title". */
  mode?: string;
}

interface MembershipPurchase {
  rank?: Partial<CustomerRank> & { payload?: Json };
}

interface PaidOrder {
  orderId?: Id;
  orderReferenceNumber?: string;
  checkoutType?: string;
}

interface WebPage {
  pageUrl?: string;
  /** Set by the screen for its header. */
  canGoBack?: boolean;
  canGoForward?: boolean;
  goBack?: () => void;
  goForward?: () => void;
  reload?: () => void;
  /** Opens the page outside the application. */
  openUrl?: () => void;
}

interface CountryChoice {
  /** Which list of countries to fetch. */
  filterBy?: string;
  isDisplayCountryCallingCode?: boolean;
  onSelectCountry?: (country: Country) => void;
}

export interface OrderMethodResult {
  /** The cart of the chosen method; the stored one when no cart was written. */
  cart: Partial<Cart>;
  dineInCart: DineInCart;
  /** The order method as it was before the change. */
  orderMethod: OrderMethod;
}

/** How an opener answers a sheet: success closes it, `false` unlocks it for another try. */
type Done = (succeeded?: boolean) => void;

interface CheckoutPage {
  cart?: Cart;
  isDineInOrderPlaced?: boolean;
  showThankyouMessage?: boolean;
}

/** The parameters of the routes, by name; a route that is not here takes none. */
export interface RouteParams {
  AccountHome: { isUserLoggedIn?: boolean; userAvatarUrl?: string | null };
  Addresses: AddressList;
  AddressesHome: AddressList;
  AddressesModal: AddressList;
  AddressEdit: AddressForm;
  ApplyCouponModal: {
    commerceType?: string;
    onApplyPromoCode?: (token: string, done: Done) => void;
    /** Called once the sheet has closed, when the server keeps codes from guests. */
    onRequestLogin?: () => void;
  };
  ApplyDeliveryNoteModal: {
    defaultValue?: string | null;
    onApplyDeliveryNote?: (note: string | null, done: Done) => void;
  };
  ArticleDetail: ArticlePage;
  ArticleFilterModal: { filters?: ArticleFilters; onApply?: (filters: ArticleFilters) => void };
  AssignOrderModal: {
    referenceNumber?: string;
    data?: string;
    inAppCameraScanData?: string;
    skipConfirmation?: boolean;
  };
  AssistanceRequestAttendedModalDialog: { title?: string; body?: string };
  Brand: ProductList;
  BrowserHome: WebPage;
  CameraModal: { scanNotRecognizedAction?: string; orderMethod?: Json };
  Cart: { kiosk?: Json };
  CartHome: { title?: string; kiosk?: Json };
  Category: ProductList;
  Checkout: CheckoutPage;
  CheckoutComplete: PaidOrder;
  CheckoutModal: CheckoutPage;
  CheckoutOrderConfirmationModal: { cart?: Cart; checkoutType?: string };
  CheckoutPaymentModal: { order?: Order; checkoutType?: string };
  CheckoutPayment: PublishedBack & { order?: Order; checkoutType?: string; title?: string };
  CountryPicker: CountryChoice;
  CountryPickerHome: CountryChoice;
  CouponDetail: { couponId?: Id; title?: string };
  CouponsModal: CouponUse;
  CouponTokenDetail: CouponTokenPage;
  CouponTokenDetailByToken: CouponTokenPage;
  CouponTokensGroup: { filters?: { couponId?: Id }; schemaType?: string; title?: string };
  CouponTokenTransferTransactionsHome: { schemaType?: string };
  CustomerRankDetail: {
    name?: string | null;
    description?: string | null;
    shortDescription?: string | null;
    extraData?: Json;
  };
  CustomerRanksHome: { extraData?: Json };
  Department: ProductList;
  DineInOrderComplete: PaidOrder;
  DineInOrderPlaced: CheckoutPage;
  Development: { section?: string };
  DiscoverHome: { onShare?: (() => void) | null };
  EmailTokenAuthentication: SignInStep & { email?: string; guestToken?: string };
  ExpiredCouponDetail: CouponTokenPage;
  Favourites: { title?: string };
  FilterBrand: FilterOptions;
  FilterCategory: FilterOptions;
  FilterColorMaster: FilterOptions;
  FilterSizeMaster: FilterOptions;
  FiltersHome: FilterPage;
  Group: ProductList;
  HtmlPaymentForm: PublishedBack & {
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
  Label: ProductList;
  LoginRegisterChallenge: SignInEntry;
  LoginRegisterModal: SignInEntry;
  Maintenance: { url?: string; html?: string; themeConfig?: Record<string, string> };
  MemberCheckout: MembershipPurchase;
  MemberCheckoutHome: MembershipPurchase;
  MemberCheckoutModal: MembershipPurchase;
  ModalDialog: DialogFields & ReadyMadeDialog;
  MoreMenuHome: { title?: string | null };
  MoreMenuItem: ContentPage;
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
    /** The dine-in table's data from its link. */
    [key: string]: Json;
  };
  OrderDetail: PaidOrder & {
    referenceNumber?: string;
    /** A new one makes a detail that is open already load its order again. */
    changedAt?: number;
    /** When the customer came from a payment whose outcome was not known yet. Acts as `changedAt` too. */
    unsettledAt?: number;
  };
  OrderMethodModal: {
    code?: string;
    storeCode?: string;
    /** The customer has chosen both; a link may only propose them in place of another choice. */
    isChosen?: boolean;
    /** A link that opens after success, in place of `onContinue`. */
    continue?: string;
    continueButtonLabel?: string;
    onContinue?: (result: OrderMethodResult) => void;
    onCancel?: (sheet: { navigation: Navigator }) => void;
  };
  Owned: { title?: string };
  Page: ContentPage;
  PageById: ContentPage;
  PageModal: ContentPage;
  PasswordChange: { headerRightOnPress?: () => void; passwordSetByUser?: boolean };
  ProductDetail: ProductPage;
  ProductFilterModal: FilterSheet;
  ProductQuickAddModal: ProductPage;
  Products: ProductList;
  ProductSearch: ProductList;
  RedeemCouponByCodeModal: { onRedemptionCompleted?: (...results: Json[]) => void };
  Register: SignInStep & { email?: string; emailToken?: string };
  RegisterThankyou: Pick<SignInStep, 'attemptedPathAndParams'>;
  ReturnDetail: { orderId?: Id; order?: Order };
  ReturnRequest: {
    orderId?: Id;
    shipments?: Shipment[];
    currencyCode?: string | null;
    onRefreshOrder?: () => void;
  };
  SelectorDialog: SelectorDialog;
  ShopHome: { onSearchButtonPress?: () => void };
  ShopNextLevel: { pageUrl?: string };
  SignIn: SignInForm;
  SignInEmail: SignInForm;
  SignInEmailOnly: SignInForm;
  SignInMobile: SignInForm;
  SignInMobileOnly: SignInForm;
  SortOption: FilterOptions;
  SmsAuthentication: SignInStep & { title?: string; headerTransparent?: boolean };
  StoreDetail: { storeId?: Id };
  StoreFilterModal: FilterSheet;
  StoreLocatorFullScreen: StoreList;
  StoreLocatorHome: StoreList;
  StoreLocatorModal: StoreList;
  UsedCouponDetail: CouponTokenPage;
  UsedVouchersHome: { schemaType?: string };
  UserNotifications: { pushMessageId?: Id };
  VouchersHome: { schemaType?: string };
  WebBrowserModal: WebPage;
}
