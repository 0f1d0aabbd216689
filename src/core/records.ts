/**
 * The commerce server's records, with camel-case keys. A response contains only the requested fields, so
 * every field except the ID may be missing.
 */

// Data whose structure is configured on the server, so it has no fixed type.
// biome-ignore lint/suspicious/noExplicitAny: code that reads such data checks its types
export type Json = any;

/** A decimal amount as a string, such as "12.9". */
export type Money = string;
/** A timestamp with its time zone offset, such as "2025-03-01T09:30:00.000+08:00". */
export type Time = string;
/** A date without a time, such as "2025-03-01". */
export type Day = string;
/**
 * An alias of `string`, so the compiler can't tell markup from plain text. Code that shows such a
 * field as text has to deal with the tags itself.
 */
export type Html = string;
/** An SVG image as a data URL. */
export type Svg = string;

/**
 * Goes with the plain `phone` string in users, addresses and stores. Either part can be missing
 * even if `phone` is present.
 */
export interface Phone {
  formatted?: string | null;
  countryCallingCode?: string | null;
}

/**
 * The record to which `sizeOptionId` in `Sku` refers. Code that has only the ID can look for it in
 * the product's `sizeOptions`.
 */
export interface ProductSize {
  id: number;
  code?: string | null;
  name?: string | null;
}

/**
 * These are the only keys that typed code can read from `Picture.versions`. A further version has
 * to be added here first.
 */
export type PictureVersion =
  | 'thumbnail'
  | 'mobileThumbSquare'
  | 'mobileThumbMedium'
  | 'mobileThumbPortrait'
  | 'mobileSmall'
  | 'mobileMedium'
  | 'galleryMedium'
  | 'mobileLarge'
  | 'mobileLargeNew';

export interface Picture {
  /**
   * An image can be absent in three ways: no `versions`, no key for the version, or null under the
   * key. An expression such as `picture.versions?.mobileSmall ?? fallback` covers them.
   */
  versions?: Partial<Record<PictureVersion, string | null>> | null;
}

export interface SystemSetting {
  name?: string | null;
  /**
   * The compiler accepts any use of this value, and `valueType` may be missing, so readers have to
   * check the value itself. The order method tests, for example, register `theme.mobile.config`
   * with an object and no `valueType`.
   */
  value?: Json;
  valueType?: 'json' | 'string' | 'boolean' | 'integer' | null;
}

export interface CommerceChannel {
  id: number;
  code?: string | null;
  name?: string | null;
  /**
   * The inner key starts with a digit, so it can't be read with a dot. Both levels can be null,
   * which calls for `publicConfig?.['20221219']?.menuFilters`.
   */
  publicConfig?: {
    '20221219'?: {
      menuFilters?: string[] | null;
      menuNotFilters?: string[] | null;
      useMenuCodeFilter?: boolean | null;
    } | null;
  } | null;
}

export interface Currency {
  code?: string | null;
  formatData?: {
    symbol?: string | null;
    disambiguateSymbol?: string | null;
    /**
     * False is a choice of its own, unlike null or a missing field, so a default belongs after
     * `??` and not after `||`.
     */
    symbolFirst?: boolean | null;
    thousandsSeparator?: string | null;
    decimalMark?: string | null;
    /**
     * Zero is a real value here. For a currency without decimals, `decimalPlaces || 2` would give
     * 2, whereas `decimalPlaces ?? 2` keeps 0.
     */
    decimalPlaces?: number | null;
  } | null;
}

/**
 * Because of the index signature at the end, a misspelt field name still compiles and reads as
 * undefined. The fields declared by name keep their own types. There is no ID, so `alpha2` is the
 * field to match on.
 */
export interface Country {
  alpha2?: string | null;
  name?: string | null;
  searchableName?: string | null;
  callingCode?: string | null;
  labels?: Record<string, string> | null;
  selectableFields?: string[] | null;
  /** Added by the app: whether forms preselect this country. */
  default?: boolean;
  /** Added by the app: whether the country picker shows this country before the customer searches. */
  preferred?: boolean;
  /** Two flags for each address field, such as `zipHide` and `zipRequired`. */
  [field: string]: Json;
}

/**
 * `Children` is the type of both lists, so each level could have either field as far as the
 * compiler knows. In `AreaTree`, a state with one city and one district looks like `[{ A: {
 * cities: [{ B: { districts: [{ C: { name: 'X' } }] } }] } }]`. Each level is a list of objects
 * keyed by code, so a lookup has to search the list for the object that has the key.
 */
interface Area<Children> {
  name?: string | null;
  cities?: Children;
  districts?: Children;
}

/**
 * States with their cities and districts. The keys are area codes, which the app does not convert to camel
 * case.
 */
export type AreaTree = Record<
  string,
  Area<Record<string, Area<Record<string, { name?: string | null }>[]>>[]>
>[];

export interface MetaDefinition {
  id: number;
  metaModelName?: 'sku' | 'store' | 'user' | 'cart' | null;
  fieldKey?: string | null;
  fieldName?: string | null;
  fieldType?: 'string' | 'boolean' | 'enum' | null;
  editable?: boolean | null;
  validatePresence?: boolean | null;
  validateFormat?: string | null;
  validateFormatErrorMessage?: string | null;
  /**
   * The type doesn't tie this list to `fieldType`, so code that handles an "enum" field must also
   * cope with a missing list. Entries carry their own `enabled` flag, so the list may include
   * values that are not on offer.
   */
  metaDefinitionValueListItems?:
    | { name?: string | null; value?: string | null; enabled?: boolean | null }[]
    | null;
}

/**
 * Has the same descriptive fields as `Category`, but holds its child records in `categories`,
 * whereas a category holds them in `children`. Code that walks the whole tree has to switch fields
 * after the first level.
 */
export interface Department {
  id: number;
  code?: string | null;
  name?: string | null;
  image?: Picture | null;
  meta?: CategoryMeta | null;
  categories?: Category[] | null;
}

export interface Category {
  id: number;
  code?: string | null;
  name?: string | null;
  image?: Picture | null;
  meta?: CategoryMeta | null;
  /**
   * The type nests to any depth, so a walk has to be recursive. A missing list doesn't prove that
   * the category is a leaf, because the request may not have asked for this level.
   */
  children?: Category[] | null;
}

export interface CategoryMeta {
  /**
   * The index signature includes undefined because `default` is optional: the compiler requires
   * declared fields to fit the index type. Code that picks a locale's image needs a fallback, such
   * as `thumbnail[locale] ?? thumbnail.default`.
   */
  thumbnail?: { default?: string | null; [locale: string]: string | null | undefined } | null;
  firstPrioritySlotCode?: string[] | null;
}

export interface Brand {
  id: number;
  code?: string | null;
  name?: string | null;
  detailsPlainText?: string | null;
}

/**
 * Has no ID, so `code` is the field for matching, and it may be null. Two records without a code
 * must not be taken for the same colour.
 */
export interface ColorMaster {
  code?: string | null;
  name?: string | null;
  hexValue?: string | null;
  image?: Picture | null;
}

export interface SizeMaster {
  code?: string | null;
  name?: string | null;
}

/**
 * Both fields are optional, so an existing session object doesn't prove that there is a token.
 * Check `authToken` itself.
 */
export interface Session {
  authToken?: string | null;
  userId?: number | null;
}

export interface User {
  id: number;
  uuid?: string | null;
  /**
   * The type leaves out true, so a truthiness test of this field can't pick out guests. The token
   * below tells them apart from members.
   */
  isGuest?: false | null;
  /** The guest's authentication token. Missing for members. */
  authToken?: string | null;
  name?: string | null;
  alias?: string | null;
  screenName?: string | null;
  salutation?: string | null;
  firstName?: string | null;
  lastName?: string | null;
  gender?: string | null;
  /**
   * `new Date('2025-03-01')` means midnight UTC, which is still 28 February in time zones west of
   * UTC. Code that shows a `Day` must not shift it to the local time zone.
   */
  dateOfBirth?: Day | null;
  email?: string | null;
  isSysGeneratedEmail?: boolean | null;
  phone?: string | null;
  phoneData?: Phone | null;
  /** Added by the app, such as "+852". Empty if the user has no phone number. */
  countryCallingCode?: string;
  locale?: string | null;
  roles?: string[] | null;
  meta?: { userPreferDistrict?: string | null; [field: string]: Json } | null;
  avatarImage?: { thumbnail?: string | null; large?: string | null } | null;
  membershipCode?: string | null;
  affiliatedUserMembershipCode?: string | null;
  affiliationData?: AffiliationData | null;
  qrCodeValue?: string | null;
  /**
   * Unlike the plain `qrCodeValue` above, this pairs the value with an expiry time. Code that
   * keeps the value on screen needs this form to know when to fetch a new one.
   */
  qrCodeData?: { qrCodeValue?: string | null; expiresAt?: Time | null } | null;
  passwordSetByUser?: boolean | null;
  connectedSocialLoginProviders?: ('facebook' | 'apple')[] | null;
  usableCouponTokenCount?: number | null;
  currentCustomerRank?: CustomerRank | null;
  currentCustomerRankExpiresAt?: Time | null;
  /**
   * A string, although coupons state their price in points as a number. Convert it before
   * comparing: as strings, "950" is greater than "1000", because "9" sorts after "1".
   */
  totalLoyaltyPoints?: Money | null;
  orderPriceInformation?:
    | { confirmedOrderTotalPrice?: Money | null; orderConfirmedAtGteq?: Day | null }[]
    | null;
}

export interface DeliveryAddress {
  id: number;
  firstName?: string | null;
  lastName?: string | null;
  phone?: string | null;
  phoneData?: Phone | null;
  countryCode?: string | null;
  state?: string | null;
  city?: string | null;
  district?: string | null;
  zip?: string | null;
  streetLine1?: string | null;
  streetLine2?: string | null;
  /**
   * Zero is a valid coordinate, so test `lat` and `long` against null rather than for truthiness.
   */
  lat?: number | null;
  long?: number | null;
  isPrimary?: boolean | null;
  isBilling?: boolean | null;
  description?: Html | null;
  formattedAddressLines?: string[] | null;
}

export interface AffiliationData {
  totalAffiliatedUserCount?: number | null;
  totalPurchasedAffiliatedUserCount?: number | null;
  /**
   * Convert the amounts before adding them up: "10.0" + "5.0" joins the strings to "10.05.0"
   * instead of giving 15.
   */
  affiliatedUsersSpending?:
    | { month?: number | null; year?: number | null; totalSpending?: Money | null }[]
    | null;
}

export interface CustomerRank {
  id: number;
  code?: string | null;
  name?: string | null;
  points?: Money | null;
  rankWeight?: number | null;
  rankDisplayMode?: 'default' | 'hidden' | null;
  hexValue?: string | null;
  bgHexValue?: string | null;
  iconDataUri?: Svg | null;
  shortDescription?: Html | null;
  description?: Html | null;
}

export interface LoyaltyInformation {
  totalLoyaltyPoints?: Money | null;
  currentCustomerRank?: CustomerRank | null;
  currentCustomerRankExpiresAt?: Time | null;
  currentCustomerRankPointsAccumulated?: Money | null;
  nextCustomerRank?: CustomerRank | null;
  nextCustomerRankExpiresAt?: Time | null;
  nextCustomerRankPointsAccumulated?: Money | null;
  /**
   * To show progress, convert both amounts and check this one first. `Number(null)` is 0, so
   * dividing 50 points by a null requirement gives Infinity, and `Number(undefined)` gives NaN.
   */
  nextCustomerRankPointsRequired?: Money | null;
}

export interface LoyaltyPointTransaction {
  id: number;
  points?: Money | null;
  unspentPoints?: Money | null;
  activeAt?: Time | null;
  activeAtLabel?: string | null;
  expireAt?: Time | null;
  codeLabel?: string | null;
  description?: string | null;
  couponToken?: CouponToken | null;
  /**
   * The store's code, which is not meant for display. The `store` field below has the name.
   */
  meta?: { storeCode?: string | null } | null;
  /** Added by the app: the store's name. */
  store?: string | null;
}

export interface PushMessage {
  id: number;
  title?: string | null;
  content?: string | null;
  excerpt?: string | null;
  sentAt?: Time | null;
  readAt?: Time | null;
  image?: Picture | null;
  /**
   * The IDs in here are strings, whereas `Product.id` and `Order.id` are numbers. Convert one side
   * before comparing, because "5" === 5 is false.
   */
  customPushNotificationData?: {
    type?: string | null;
    id?: string | null;
    title?: string | null;
    body?: string | null;
    slug?: string | null;
    productId?: string | null;
    orderId?: string | null;
    query?: Json;
  } | null;
}

/**
 * Refers to `Product` and `ColorOption`, which both refer back to `Sku`. The types have no end,
 * but a response does, so code must check each nested record before it goes deeper.
 */
export interface Sku {
  id: number;
  code?: string | null;
  productId?: number | null;
  /**
   * The ID and the nested `colorOption` are separate optional fields, so one can be present
   * without the other. With only the ID, look for the record in the product's `colorOptions`.
   */
  colorOptionId?: number | null;
  sizeOptionId?: number | null;
  /**
   * Zero says that there is no stock, while a missing value says nothing. `!stockLevel` treats
   * both alike, so compare with 0 if the difference matters.
   */
  stockLevel?: number | null;
  notAllowedToCheckout?: boolean | null;
  sellPrice?: Money | null;
  originalPrice?: Money | null;
  sellLoyaltyPoints?: number | null;
  currencyCode?: string | null;
  activeCustomLabels?: CustomLabel[] | null;
  product?: Product | null;
  colorOption?: ColorOption | null;
  colorOptions?: ColorOption[] | null;
  sizeOption?: ProductSize | null;
  /** Added by the app: whether to show the product's other colours as swatches. */
  enableSwatches?: boolean;
  meta?: {
    /**
     * The type doesn't restrict the keys, so a lookup with an unknown key compiles and yields
     * undefined at run time.
     */
    memberPrice?: Record<string, Money> | null;
    priceDisplayMode?: null | 'minimum_bundle_price';
    minimumBundlePrice?: Money | null;
    menuFilter?: string[] | null;
    menuNotFilter?: string[] | null;
    menuCodeFilter?: string[] | null;
    membershipTierLogic?: TierLogic | null;
  } | null;
}

/**
 * Reaches the app through a SKU's `meta`. It names ranks by code and not by ID, so match them with
 * `CustomerRank.code`. There can be several source ranks, but only one target.
 */
export interface TierLogic {
  type?: 'upgrade' | 'extend' | null;
  fromCustomerRankCodes?: string[] | null;
  toCustomerRankCode?: string | null;
  trigger?: { loyaltyPoints?: number | null } | null;
  reward?: { extendPeriod?: string | null } | null;
}

export interface CustomLabel {
  id: number;
  code?: string | null;
  name?: string | null;
  /**
   * The positions are strings, so a comparison with the number 1 fails.
   */
  frontendPosition?: '1' | '2' | null;
  frontendStyle?: string | null;
}

/** One string for all languages, or a string for each locale code. */
export type LocalisedText = string | Record<string, string>;

export interface Product {
  id: number;
  code?: string | null;
  title?: string | null;
  details?: Html | null;
  detailsPlainText?: string | null;
  canonicalHref?: string | null;
  shareUrl?: string | null;
  shareImageUrl?: string | null;
  sellPrice?: Money | null;
  originalPrice?: Money | null;
  sellLoyaltyPoints?: number | null;
  stockLevel?: number | null;
  brands?: Brand[] | null;
  activeCustomLabels?: CustomLabel[] | null;
  colorOptions?: ColorOption[] | null;
  /**
   * Can be present without `colorOptions`, so a list of IDs doesn't mean that the records have
   * been loaded.
   */
  colorOptionIds?: number[] | null;
  defaultColorOption?: ColorOption | null;
  defaultColorOptionId?: number | null;
  sizeOptions?: ProductSize[] | null;
  skus?: Sku[] | null;
  /**
   * Hiding is expressed in two places: `hideVariant` in each variant type, and the `hideVariants`
   * list below. The type doesn't say that they agree, so don't read one as a substitute for the
   * other.
   */
  colorOptionVariantType?: { name?: string | null; hideVariant?: boolean | null } | null;
  sizeOptionVariantType?: { name?: string | null; hideVariant?: boolean | null } | null;
  hideVariants?: ('colorOption' | 'sizeOption')[] | null;
  productAddonIds?: number[] | null;
  productAddons?: ProductAddon[] | null;
  /** Added by the app: whether the product page offers this product as an alternative. */
  isSibling?: boolean;
  productDetailAttributes?: { id: number; label?: string | null; value?: string | null }[] | null;
  reviewsAverageRating?: number | null;
  meta?:
    | (SizeGuideMeta & {
        siblingsProductCodes?: string[] | null;
        siblingsTitle?: string | null;
        siblingsDisplaySequence?: number | null;
        /**
         * The title is either a string or an object with a string for each locale, so check its
         * type before showing it.
         */
        addonHeader?: { title?: LocalisedText | null } | null;
        sizeOptionDisplayMode?: string | null;
        enableSizeOptionInlinePrice?: boolean | null;
      })
    | null;
}

/** The product's size guide, as a page slug or a URL. */
export interface SizeGuideMeta {
  sizeGuideSlug?: string | null;
  sizeGuideUrl?: string | null;
}

export interface ColorOption {
  id: number;
  type?: 'ColorOption' | null;
  code?: string | null;
  name?: string | null;
  hexValue?: string | null;
  swatch?: Picture | null;
  images?: Picture[] | null;
  defaultImage?: Picture | null;
  stockLevel?: number | null;
  sellLoyaltyPoints?: number | null;
  sellPrice?: Money | null;
  originalPrice?: Money | null;
  /**
   * `Favourite` can refer back to a colour option through `favourable`, so this pair can nest as
   * well.
   */
  favourite?: Favourite | null;
  activeCustomLabels?: CustomLabel[] | null;
  product?: Product | null;
  skus?: Sku[] | null;
  /**
   * The product's `meta` includes the same type, so one function can read the size guide from
   * either record.
   */
  meta?: SizeGuideMeta | null;
}

export interface ProductAddon {
  /** Null for the section of alternative products, which the app adds. */
  id: number | null;
  addons?: Product[] | null;
  /**
   * There are three pairs of limits: on the number of different SKUs, on the quantity of each, and
   * on the total quantity. Two SKUs with a quantity of 3 each count as 2, 3 and 6. Any limit can
   * be null, so check for that before comparing, and don't mistake a limit of 0 for a missing one.
   */
  minimumSkuSelect?: number | null;
  maximumSkuSelect?: number | null;
  minimumPerSkuQuantity?: number | null;
  maximumPerSkuQuantity?: number | null;
  minimumTotalQuantity?: number | null;
  maximumTotalQuantity?: number | null;
  isEntangle?: boolean | null;
  meta?: {
    price?: 'fixed' | 'increment' | 'hidden' | null;
    sectionHeader?: boolean | null;
    inputReadOnly?: boolean | null;
    addonHeader?: {
      title?: LocalisedText | null;
      description?: LocalisedText | null;
    } | null;
    /**
     * Refers to SKUs by code, so the IDs have to be looked up in the SKUs of `addons`. A code
     * without a match is possible, because nothing here ties the two lists together.
     */
    defaultSelectedSkuCodes?: { code?: string | null; quantity?: number | null }[] | null;
    /**
     * Check a limit for null before using it. In a plain JavaScript comparison null counts as 0,
     * so `5 > null` is true and text of any length would be too long.
     */
    addonCustomerRemarks?:
      | {
          code?: string | null;
          minCharacters?: number | null;
          maxCharacters?: number | null;
          maxNonEnglishCharacters?: number | null;
          maxNoOfLines?: number | null;
          englishCharacterLength?: number | null;
          nonEnglishCharacterLength?: number | null;
        }[]
      | null;
  } | null;
}

export interface Favourite {
  id: number;
  favourableType?: 'ColorOption' | null;
  favourableId?: number | null;
  /**
   * The record can exist with false here, so its existence alone doesn't mean that the customer
   * likes the item.
   */
  liked?: boolean | null;
  favourable?: ColorOption | null;
}

export interface Review {
  id: number;
  rating?: number | null;
  comment?: string | null;
  createdAt?: Time | null;
  /**
   * Has no user ID, so a review can't be matched to a `User` record. Both the alias and the image
   * can be missing, which calls for a placeholder.
   */
  user?: { alias?: string | null; avatarImage?: { thumbnail?: string | null } | null } | null;
}

export interface OrderItem {
  id: number;
  sku?: Sku | null;
}

export interface ContentGroup {
  id: number;
  code?: string | null;
  body?: Html | null;
  attachment?: Picture | null;
  contentGroupLines?: ContentGroupLine[] | null;
}

export interface ContentGroupLine {
  id: number;
  name?: string | null;
  template?: string | null;
  /**
   * Determines the kind of record to which `linkTargetId` refers. The same ID can belong to a
   * brand and to a product, so the two fields must be read together. Null leaves `url` as the
   * other possible target.
   */
  linkTargetType?:
    | null
    | 'Brand'
    | 'Department'
    | 'Category'
    | 'ProductGroup'
    | 'Product'
    | 'LabelMaster'
    | 'Article'
    | 'Store'
    | 'Page'
    | 'ContentGroup';
  /**
   * May be a number or a string, so convert it before comparing it with a record's `id`.
   */
  linkTargetId?: number | string | null;
  url?: string | null;
  attachment?: Picture | null;
  /**
   * The values are strings, so an option set to "false" is still truthy. Compare with the text
   * instead.
   */
  configOptions?: Record<string, string> | null;
}

export interface Article {
  id: number;
  title?: string | null;
  excerpt?: string | null;
  content?: Html | null;
  canonicalHref?: string | null;
  publishStartDate?: Time | null;
  images?: Picture[] | null;
  defaultImage?: Picture | null;
}

export interface ArticleCategory {
  id: number;
  code?: string | null;
  name?: string | null;
  articleCount?: number | null;
}

/**
 * The content can be in `html`, `content` or behind `externalUrl`. The type allows several of them
 * at once or none, so the code that shows a page has to set the order of preference and handle an
 * empty page.
 */
export interface Page {
  id: number;
  slug?: string | null;
  title?: string | null;
  html?: Html | null;
  content?: Html | null;
  externalUrl?: string | null;
}

export interface DataBin {
  slugName?: string | null;
  data?: {
    /**
     * Lists only IDs and quantities. To show these entries, load the SKUs separately and match
     * `skuId` with `Sku.id`.
     */
    skus?: { skuId?: number | null; qty?: number | null }[] | null;
    status?: 'open' | 'closed' | null;
    closedAt?: Time | null;
  } | null;
}

export interface Cart {
  /** Compare IDs as strings: some servers send a number, but links contain a string. */
  id: string;
  checksum?: string | null;
  state?: 'open' | 'isolated' | 'checkout_in_progress' | null;
  referenceNumber?: string | null;
  createdAt?: Time | null;
  cartUpdatedAt?: Time | null;
  isGuest?: boolean | null;
  currencyCode?: string | null;
  physicalStoreId?: number | null;
  billingAddressId?: number | null;
  consumer?: { id: number; uuid?: string | null; currentCustomerRank?: CustomerRank | null } | null;
  meta?: Record<string, Json> | null;
  /**
   * This limit and the two below cover different things: the number of SKUs, the total quantity
   * and the quantity of each SKU. Three units of one SKU and two of another count as 2, 5 and at
   * most 3.
   */
  cartMaxNumOfSku?: number | null;
  cartMaxNumOfQty?: number | null;
  cartMaxNumOfQtyPerSku?: number | null;
  availableDeliveryTypes?: DeliveryType[] | null;
  awaitConfirmOrder?: {
    id: number;
    referenceNumber?: string | null;
    /** Whether this customer has placed the order. Nobody else can pay for it or decline it. */
    isCheckoutOperator?: boolean | null;
  } | null;
  cartLineProperties?: CartLineProperty[] | null;
  cartShipments?: CartShipment[] | null;
  cartCouponTokens?: CartCouponToken[] | null;
  priceDetails?: PriceDetails | null;
  /**
   * An empty object is truthy, so count the keys to find out whether there are errors. Each entry
   * has `data`, whose values are `any` and need their own checks.
   */
  validationErrors?: Record<string, { data: Record<string, Json> }> | null;
}

export interface CartLineProperty {
  id: number;
  skuId?: number | null;
  sku?: Sku | null;
  colorOption?: ColorOption | null;
  quantity?: number | null;
  calculationQuantity?: number | null;
  isMainProperty?: boolean | null;
  groupUuid?: string | null;
  /**
   * Cart lines form a tree through UUIDs: `parentIdentifierUuid` refers to the `identifierUuid` of
   * another line. Order lines use `parentOrderLinePropertyId` instead, so code that builds the
   * tree can't treat both alike.
   */
  identifierUuid?: string | null;
  parentIdentifierUuid?: string | null;
  productAddonId?: number | null;
  productAddon?: ProductAddon | null;
  customerRemark?: string | null;
  skuIsInactive?: boolean | null;
  placeOrderSequence?: number | null;
  /**
   * The two types have no field in common and no field that tells them apart. Reading one
   * therefore needs a check such as `'propertyUnitPrice' in priceDetails`, or knowledge from
   * elsewhere, such as `isMainProperty`.
   */
  priceDetails?: LinePrices | AddonPrices | null;
}

export interface CartShipment {
  id: number;
  /** Some servers send only the delivery type's code instead of the record. */
  deliveryType?: DeliveryType | string | null;
  /**
   * This ID and the ones below repeat the nested records above, but each is optional on its own.
   * Don't conclude from a missing record that nothing is selected if the ID is there.
   */
  deliveryTypeId?: number | null;
  deliveryAddress?: DeliveryAddress | null;
  pickupStore?: Store | null;
  courierService?: CourierService | null;
  deliveryAddressId?: number | null;
  pickupStoreId?: number | null;
  courierServiceId?: number | null;
  deliveryTimeSlotId?: number | null;
  deliveryDate?: Day | null;
  /**
   * The ID is the string "warehouse" for the online warehouse, so it can't be passed on where a
   * numeric store ID is expected without a check.
   */
  inventoryStore?: { id: number | 'warehouse'; code?: string | null } | null;
  usableFields?: string[] | null;
  requiredFields?: string[] | null;
}

export interface CartCouponToken {
  id: number;
  /**
   * `errors` exists only on coupons in a cart, which is why it is added here and not in
   * `CouponToken`. Its flag is either true or absent, so there is no false to test for.
   */
  couponToken?: (CouponToken & { errors?: { notFulfilledCartTotalAmount?: true | null } | null }) | null;
}

export interface DeliveryType {
  id: number;
  code?: string | null;
  name?: string | null;
  /**
   * A flag that was not requested is undefined, which looks the same as "not required" in a
   * truthiness test. Requests for delivery types have to include the three flags if a form depends
   * on them.
   */
  requireDeliveryAddress?: boolean | null;
  requireCourierService?: boolean | null;
  requirePickupStore?: boolean | null;
}

export interface CourierService {
  id: number;
  code?: string | null;
  name?: string | null;
  summary?: string | null;
}

/**
 * Shared by the discount, voucher and breakdown lists below, so a change here affects carts as
 * well as orders.
 */
interface TitledAmount {
  title?: string | null;
  totalAmount?: Money | null;
}

/**
 * The server sends each amount with or without a prefix, such as `totalPrice`, `cartTotalPrice` or
 * `orderTotalPrice`.
 */
export interface PriceDetails {
  subtotalPrice?: Money | null;
  cartSubtotalPrice?: Money | null;
  orderSubtotalPrice?: Money | null;
  /**
   * A string, so a free delivery with "0.0" is truthy. Convert the amount to a number to find out
   * whether it is zero.
   */
  deliveryFee?: Money | null;
  cartDeliveryFee?: Money | null;
  orderDeliveryFee?: Money | null;
  serviceCharge?: Money | null;
  cartServiceCharge?: Money | null;
  /**
   * This key starts with `orders`, unlike the other order amounts, so it can't be derived by
   * adding `order` to the name.
   */
  ordersServiceCharge?: Money | null;
  totalPrice?: Money | null;
  cartTotalPrice?: Money | null;
  orderTotalPrice?: Money | null;
  totalLoyaltyPoints?: Money | null;
  /**
   * The discount groups are lists with a title for each entry, whereas `cartDiscount` and
   * `orderDiscount` below are single amounts. The single amount has no variant without a prefix.
   */
  discountGroup?: TitledAmount[] | null;
  cartDiscountGroup?: TitledAmount[] | null;
  orderDiscountGroup?: TitledAmount[] | null;
  cartDiscount?: Money | null;
  orderDiscount?: Money | null;
  /**
   * A list, despite its singular name, so the entries have to be converted and added up to get one
   * amount.
   */
  voucherAmount?: TitledAmount[] | null;
  orderOthers?:
    | {
        title?: string | null;
        quantity?: number | null;
        unitAmount?: Money | null;
        totalAmount?: Money | null;
      }[]
    | null;
}

export interface LinePrices {
  /**
   * Fields with `mainProperty` concern the main line alone, while those with `PropertyGroup`
   * concern the group of lines that belong together. Adding both would count the main line twice.
   */
  mainPropertyUnitPrice?: Money | null;
  mainPropertyDiscountGroup?:
    | { uuid?: string | null; title?: string | null; quantity?: number | null; totalAmount?: Money | null }[]
    | null;
  cartLinePropertyGroupSubtotalPrice?: Money | null;
  cartLinePropertyGroupTotalPrice?: Money | null;
  /** Order lines have the following two fields instead of the two `cartLine…` fields above. */
  orderLinePropertyGroupSubtotalPrice?: Money | null;
  orderLinePropertyGroupTotalPrice?: Money | null;
  /** The price before discounts. */
  mainPropertyTotalPrice?: Money | null;
  /** The price after discounts. */
  mainPropertySubtotalPrice?: Money | null;
  mainPropertyUnitLoyaltyPoints?: Money | null;
  mainPropertyTotalLoyaltyPoints?: Money | null;
  cartLinePropertyGroupUnitLoyaltyPoints?: Money | null;
  cartLinePropertyGroupTotalLoyaltyPoints?: Money | null;
  orderLinePropertySubtotalPriceBreakdown?: TitledAmount[] | null;
}

export interface AddonPrices {
  propertyUnitPrice?: Money | null;
  /**
   * The entries have a price per unit, whereas `TitledAmount` has a total. With a unit amount of
   * "3.0" and a quantity of 2, the entry contributes 6, so the two kinds of breakdown can't be
   * added as they are.
   */
  cartLinePropertySubtotalPriceBreakdown?: { title?: string | null; unitAmount?: Money | null }[] | null;
}

export interface Order {
  id: number;
  uuid?: string | null;
  referenceNumber?: string | null;
  /** The order number that customers see. The cart has the same number as its `referenceNumber`. */
  cartReferenceNumber?: string | null;
  externalReferenceNumber?: string | null;
  /**
   * These types are not checked at run time, so a response can contain a state that is not in this
   * list. Code that branches on it needs a default case.
   */
  state?:
    | 'pending'
    | 'hold'
    | 'waiting_for_approval'
    | 'reserved'
    | 'confirmed'
    | 'completed'
    | 'declined'
    | 'cancelled'
    | null;
  /**
   * Separate from `state`, so an order can, for example, be cancelled there and paid here. Check
   * both before offering a payment.
   */
  paymentState?: 'payment_pending' | 'payment_paid' | 'payment_failed' | 'payment_cancelled' | null;
  frontendStateLabel?: string | null;
  createdAt?: Time | null;
  computedCreatedAt?: Time | null;
  /**
   * The times from here to `declinedAt` each belong to one state. "pending" and
   * "waiting_for_approval" have none of their own, so a timeline has to fall back to a creation
   * time.
   */
  holdAt?: Time | null;
  reservedAt?: Time | null;
  confirmedAt?: Time | null;
  completedAt?: Time | null;
  cancelledAt?: Time | null;
  declinedAt?: Time | null;
  canCancelOrder?: boolean | null;
  /** Whether this customer has placed the order. */
  isCheckoutOperator?: boolean | null;
  currencyCode?: string | null;
  commerceChannel?: CommerceChannel | null;
  priceDetails?: PriceDetails | null;
  /**
   * The items can appear both here and in `orderLineProperties`, and again in each shipment. Take
   * quantities from one of these lists, or items are counted more than once.
   */
  orderLines?: OrderLine[] | null;
  orderLineProperties?: OrderLineProperty[] | null;
  shipments?: Shipment[] | null;
  paymentRequests?: PaymentRequest[] | null;
  availablePaymentProviders?: PaymentProvider[] | null;
  returnRequests?: ReturnRequest[] | null;
  billingAddress?: DeliveryAddress | null;
  cartMeta?: Record<string, Json> | null;
  meta?: Record<string, Json> | null;
}

export interface OrderLine {
  id: number;
  relatedOrderLineId?: number | null;
  quantity?: number | null;
  /**
   * Limits the quantity in a return request and can be lower than `quantity`. Zero is a real
   * value, which must not fall back to the full quantity.
   */
  returnableQuota?: number | null;
  unitPrice?: Money | null;
  sellingUnitPrice?: Money | null;
  orderLineSubtotalPrice?: Money | null;
  subtotal?: Money | null;
  sku?: Sku | null;
  colorOption?: ColorOption | null;
  priceDetails?: {
    orderLineUnitPrice?: Money | null;
    orderLineSubtotalPrice?: Money | null;
    orderLineSubtotalPriceBreakdown?:
      | {
          uuid?: string | null;
          title?: string | null;
          targetType?: string | null;
          quantity?: number | null;
          unitAmount?: Money | null;
          totalAmount?: Money | null;
        }[]
      | null;
  } | null;
}

export interface OrderLineProperty {
  id: number;
  sku?: Sku | null;
  colorOption?: ColorOption | null;
  quantity?: number | null;
  isMainProperty?: boolean | null;
  groupUuid?: string | null;
  /**
   * Refers to the numeric `id` of another line in the order. Lines without a parent are the roots
   * of their groups.
   */
  parentOrderLinePropertyId?: number | null;
  relatedOrderLineId?: number | null;
  customerRemark?: string | null;
  priceDetails?: LinePrices | AddonPrices | null;
}

export interface Shipment {
  id: number;
  uuid?: string | null;
  ticketNumber?: string | null;
  packageNumber?: number | null;
  state?: string | null;
  frontendState?: string | null;
  shippedAt?: Time | null;
  /**
   * A record here, unlike in `CartShipment`, where it can also be a bare code.
   */
  deliveryType?: DeliveryType | null;
  courierService?: CourierService | null;
  deliveryAddress?: DeliveryAddress | null;
  pickupStore?: Store | null;
  store?: Store | null;
  proposedDeliveryDate?: Day | null;
  /**
   * Plain strings and not `Time`, so don't count on a date or a time zone offset in them. The day
   * is in `proposedDeliveryDate`.
   */
  proposedDeliveryTime?: { fromTime?: string | null; toTime?: string | null } | null;
  storePickupQrCodeValue?: string | null;
  meta?: Json;
  orderLines?: OrderLine[] | null;
  orderLineProperties?: OrderLineProperty[] | null;
}

export interface PaymentProvider {
  id: number;
  name?: string | null;
  description?: Html | null;
  iconDataUri?: Svg | null;
  displayMode?: null | 'icon_only';
  paymentGatewayServiceCode?: string | null;
  paymentProviderInternalCode?: string | null;
  allowGeneratePaymentToken?: boolean | null;
  availablePaymentProviderTokens?: PaymentProviderToken[] | null;
  /**
   * Has no fixed structure, so check the type of every value before using it.
   */
  extraParams?: Json;
}

export interface PaymentProviderToken {
  id: number;
  /**
   * Null, or a card type outside this list, is possible at run time, so showing a logo needs a
   * fallback.
   */
  cardType?: 'VISA' | 'MASTER' | 'JCB' | null;
  /** The masked card number, such as "xxxxxxxxxxxx4242". */
  displayCardNumber?: string | null;
  /** Added by the app: the shortened card number, such as "****4242". */
  formattedCardNumber?: string | null;
}

export interface PaymentRequest {
  id: number;
  state?: 'pending' | 'completed' | 'failed' | 'cancelled' | 'refunded' | null;
  provider?: string | null;
  providerComputedName?: string | null;
  providerPaymentType?: string | null;
  paidAmount?: Money | null;
  errorMessages?: string[] | null;
  /**
   * Limited to the currency, which is what an amount needs for formatting. Code that needs more of
   * the order has to load it separately.
   */
  order?: Pick<Order, 'currencyCode'> | null;
  paymentProvider?: PaymentProvider | null;
  meta?: Json;
  /**
   * The URLs and their form fields belong together by prefix: `payUrl` goes with `payUrlMethod`
   * and `payParams`, and the URLs with a longer prefix go with the parameters of the same prefix.
   * Mixing two sets would send a gateway the wrong fields.
   */
  paymentData?: {
    payUrl?: string | null;
    payUrlMethod?: string | null;
    payWebLink?: string | null;
    pay2GoUrl?: string | null;
    newebpayUrl?: string | null;
    /** Form fields for the payment gateway. Their names are not converted to camel case. */
    payParams?: Record<string, string> | null;
    pay2GoParams?: Record<string, string> | null;
    newebpayParams?: Record<string, string> | null;
    newebpayOfflineParams?: Json;
    pay2GoOfflineParams?: Json;
  } | null;
}

export interface ReturnRequest {
  id: number;
  referenceNumber?: string | null;
  state?: 'pending' | 'closed' | 'cancelled' | null;
  meta?: { shipmentId?: number | null } | null;
  /**
   * Refers to other records by ID: `orderLineId` to an `OrderLine`, and `returnRequestReasonId` to
   * a `ReturnRequestReason`. One order line can appear in several requests, so add up its
   * quantities across them.
   */
  returnRequestLines?:
    | {
        id: number;
        orderLineId?: number | null;
        quantity?: number | null;
        returnRequestReasonId?: number | null;
        remark?: string | null;
      }[]
    | null;
}

export interface Coupon {
  id: number;
  name?: string | null;
  excerpt?: string | null;
  description?: Html | null;
  terms?: Html | null;
  images?: Picture[] | null;
  startAt?: Time | null;
  endAt?: Time | null;
  redeemableAvailableForUserRedeem?: boolean | null;
  /**
   * A number, whereas the customer's balance in `totalLoyaltyPoints` is a string. Convert the
   * balance before comparing the two.
   */
  redeemableRequiredLoyaltyPoints?: number | null;
  isTransferable?: boolean | null;
  usableCouponTokenCount?: number | null;
  couponGroup?: { name?: string | null } | null;
  requireSecret?: boolean | null;
  couponUsageApiChannels?: string[] | null;
  tokenDisplayMode?:
    | 'token'
    | 'token_after_usage'
    | 'token_after_transfer_completed'
    | 'secret_after_usage'
    | 'no_show'
    | null;
  meta?: {
    shareable?: boolean | null;
    /**
     * Identifies the item by codes, not IDs, at up to three levels: SKU, product and colour. Any
     * of them can be missing, so try the most specific one that is present.
     */
    autoAssignItem?: {
      skuCode?: string | null;
      productCode?: string | null;
      colorOptionCode?: string | null;
      quantity?: number | null;
    } | null;
  } | null;
  /**
   * `CartDiscountReminder` takes its type from this field, so a change here changes that record
   * too.
   */
  cartDiscount?: { id: number; description?: string | null; requiredManualTrigger?: boolean | null } | null;
}

export interface CouponToken {
  id: number;
  token?: string | null;
  transferToken?: string | null;
  /** The app sets "transfer_in" on a gifted coupon that the customer can accept. */
  transferState?: null | 'transferable' | 'transfer_in_progress' | 'completed' | 'transfer_in';
  /**
   * Lists what the customer may do with the coupon now. A missing list may only mean that the
   * field was not requested, so don't offer an action unless it is listed.
   */
  canActions?: ('transfer_out' | 'transfer_undo' | 'transfer_in')[] | null;
  /**
   * Has a fixed set of values, unlike `state` below, which is any string. The two are not
   * interchangeable.
   */
  status?: 'usable' | 'non_started' | 'used' | 'expired' | null;
  statusLabel?: string | null;
  state?: string | null;
  isValid?: boolean | null;
  usageLeft?: number | null;
  qrCodeValue?: string | null;
  qrCodeData?: { qrCodeValue?: string | null; expiresAt?: Time | null } | null;
  createdAt?: Time | null;
  startAt?: Time | null;
  /**
   * Each computed time stands beside a plain one, and either can be missing. The type doesn't
   * promise that they are equal, so use the same kind for the start and the end.
   */
  computedStartAt?: Time | null;
  expiresAt?: Time | null;
  computedExpiresAt?: Time | null;
  computedGracePeriodExpiresAt?: Time | null;
  sharedAt?: Time | null;
  userAlias?: string | null;
  coupon?: Coupon | null;
  commerceChannels?: { code?: string | null }[] | null;
}

export interface CouponUsage {
  id: number;
  createdAt?: Time | null;
  couponToken?: CouponToken | null;
  couponTokenSecret?: string | null;
}

export interface CouponTokenTransferTransaction {
  id: number;
  transferAt?: Time | null;
  userTo?: { alias?: string | null } | null;
  userFrom?: { alias?: string | null } | null;
  couponToken?: CouponToken | null;
}

export interface RedeemCouponTask {
  id: number;
  /**
   * The last three values are final. Code that polls the task has to stop on each of them: if it
   * waited for "completed" alone, a task that ended with an error would be polled forever.
   */
  state?: 'pending' | 'running' | 'completed' | 'completed_with_error' | 'error' | null;
  coupon?: Coupon | null;
  couponTokens?: CouponToken[] | null;
}

export interface Store {
  id: number;
  code?: string | null;
  name?: string | null;
  description?: Html | null;
  address?: { name?: string | null; formattedAddressLines?: string[] | null; country?: string | null } | null;
  phone?: string | null;
  phoneData?: Phone | null;
  lat?: number | null;
  long?: number | null;
  /**
   * These slots have full timestamps, whereas `orderingPeriods` below has plain strings, so the
   * two need different parsing. An empty list differs from a missing one, which says nothing about
   * opening hours.
   */
  todayOpenTimeSlots?: { start?: Time | null; end?: Time | null }[] | null;
  orderingPeriods?: { slotCode?: string | null; fromTime?: string | null; toTime?: string | null }[] | null;
  bannerImages?: Picture[] | null;
  iconDataUri?: Svg | null;
  meta?: {
    brand?: string | null;
    brandLogo?: Svg | null;
    cuisine?: string | null;
    district?: string | null;
    amenities?: string[] | null;
    bookingUrl?: string | null;
    orderMethodShortcuts?: string[] | null;
    /**
     * A negative flag: if it is missing, take-away ordering counts as enabled.
     */
    disableTakeAwayOrdering?: boolean | null;
    takeAwayBufferTime?: string | null;
    takeAwayTimePeriod?: string | null;
    takeAwayTimeEnableImmediateOption?: boolean | null;
    takeAwayTimeOptionsMaxLength?: number | null;
  } | null;
}

/** A store, or the online warehouse, which pickers list like a store. */
export type StoreOrWarehouse = Omit<Store, 'id'> & { id: number | 'warehouse' };

export interface Reservation {
  id: number;
  storeId?: number | null;
  adultPax?: number | null;
  childrenPax?: number | null;
  bookingDatetime?: Time | null;
  /**
   * Spelt "canceled" here, but "cancelled" in orders, payment requests and return requests. Shared
   * code for states has to accept both.
   */
  state?: 'pending' | 'fulfilled' | 'canceled' | null;
  reservationLink?: string | null;
}

export interface OperationReason {
  id: number;
  name?: string | null;
  code?: string | null;
  iconDataUri?: Svg | null;
  /**
   * A list for customers should leave out entries where this is true. Entries without the flag
   * pass such a test, so the request has to include it.
   */
  internalUse?: boolean | null;
}

export interface StoreDateTimeInformation {
  menuCodes?: string[] | null;
}

export interface ReservationDetail {
  /** The URL of the booking page. */
  requestAction?: string | null;
}

export interface DeliveryTimeSlot {
  id: number;
  label?: string | null;
}

/**
 * Names a combination by code. Since both sides can be null, don't match a missing code with
 * another missing code.
 */
export interface DisableCheckout {
  commerceChannel?: { code?: string | null } | null;
  deliveryType?: { code?: string | null } | null;
}

export interface CartDiscountReminder {
  cartDiscount?: Coupon['cartDiscount'];
  coupons?: { id: number }[] | null;
}

export interface AssistanceRequest {
  id: number;
  /**
   * A string like `Cart.id`, although the other IDs in this record are numbers.
   */
  cartId?: string | null;
  storeId?: number | null;
  assistanceReasonId?: number | null;
  assistanceReasonRemark?: string | null;
}

export interface ReturnRequestReason {
  id: number;
  name?: string | null;
  internalUse?: boolean | null;
}

export interface WhatsappToken {
  token?: string | null;
  whatsappMessage?: string | null;
  whatsappPhone?: string | null;
}

/** The maintenance file, which the app loads on launch. Unlike other responses, it has camel-case keys. */
export interface MaintenanceState {
  maintenance?: boolean | null;
  maintenanceHtml?: Html | null;
  maintenancePageUrl?: string | null;
  maintenanceThemeConfig?: Record<string, string> | null;
}

export interface AppVersionCheck {
  /**
   * Separate from `forceUpgrade`, so a new version can be reported without being mandatory.
   */
  hasNewVersion?: boolean | null;
  forceUpgrade?: boolean | null;
  underMaintenance?: boolean | null;
  description?: string | null;
  links?: { link?: string | null }[] | null;
  appLink?: string | null;
}

export interface Attachment {
  id: number;
  /**
   * The upload is a form with the entries of `params` and the file itself, which goes under the
   * name in `fileFieldName`.
   */
  directUploadData?: {
    uploadUrl?: string | null;
    fileFieldName?: string | null;
    /** Form fields for the upload. Their names are not converted to camel case. */
    params?: Record<string, string> | null;
  } | null;
}

/** A single physical item, identified by the reference in its QR code. */
export interface Item {
  id: number;
  /**
   * Together with the two IDs below, this identifies a variant and can be matched with the same
   * three fields in `Sku`. Check that they are present first, because undefined === undefined
   * would match records that merely lack the field.
   */
  productId?: number | null;
  colorOptionId?: number | null;
  sizeOptionId?: number | null;
}

export interface ProductGroup {
  id: number;
  code?: string | null;
}

/**
 * `ProductGroup` has no list of lines and a line has no group ID, so the caller has to remember
 * which group it requested.
 */
export interface ProductGroupLine {
  id: number;
  sku?: Sku | null;
}
