/*
 * Turns products, SKUs and cart or order lines into Firebase items and passes supported events on
 * to Firebase. Callers build their items with mapItem or mapItems, then hand them to trackEvent,
 * which checks the name, enables data collection before the first event and converts the parameter
 * keys to snake case.
 */
import { convertKeysToSnakeCase } from '@/core/key-case';
import type { ColorOption, Json, Product, ProductSize, Sku } from '@/core/records';
import { firebase } from '@/platform/analytics';
import type { FirebaseEvent } from '@/platform/analytics/types';

/**
 * `satisfies` rejects a misspelt name at compile time, but does not notice a FirebaseEvent that is
 * absent here; such an event is refused at run time.
 */
const SUPPORTED_EVENTS: readonly string[] = [
  'logAddPaymentInfo',
  'logAddShippingInfo',
  'logAddToCart',
  'logAddToWishlist',
  'logBeginCheckout',
  'logLogin',
  'logPurchase',
  'logRemoveFromCart',
  'logScreenView',
  'logSelectItem',
  'logSignUp',
  'logViewCart',
  'logViewItem',
  'logViewItemList',
  'logViewSearchResults',
] satisfies FirebaseEvent[];

const isSupportedEvent = (name: string): name is FirebaseEvent => SUPPORTED_EVENTS.includes(name);

/** The product, SKU, cart line or order line that an event is about. */
export interface AnalyticsItem {
  id?: string | null;
  title?: string | null;
  brand?: string | null;
  category?: string | null;
  variant?: string | null;
  price?: number | string | null;
  quantity?: number | string | null;
  sku?: Partial<Sku> | null;
  product?: Partial<Product> | null;
  priceDetails?: Json;
  /** Add-ons have the same `groupUuid` as their main line. */
  groupUuid?: string | null;
  isMainProperty?: boolean | null;
}

/**
 * The first usable price wins, and `||` skips 0 as well as missing values. An explicit price beats
 * the line's prices, which beat those of the SKU and the product; '98.0' gives 98.
 */
const getUnitPrice = ({ price, priceDetails, product, sku }: AnalyticsItem) =>
  Number(
    price ||
      priceDetails?.mainPropertyUnitPrice ||
      priceDetails?.propertyUnitPrice ||
      priceDetails?.mainPropertyTotalPrice ||
      sku?.sellPrice ||
      sku?.colorOption?.sellPrice ||
      product?.sellPrice ||
      sku?.product?.sellPrice ||
      0,
  );

const formatVariant = (color?: ColorOption | null, size?: ProductSize | null) =>
  [color?.name, size?.name].filter(Boolean).join(' / ');

function mapItem(item: AnalyticsItem = {}) {
  const { brand, category, id, product, quantity, sku, title, variant } = item;
  const productCode = product?.code || sku?.product?.code || '';
  return {
    item_brand: brand || '',
    item_category: category || '',
    item_id: id || sku?.code || `${productCode}-${sku?.colorOption?.code || ''}`,
    item_name: title || product?.title || sku?.product?.title || undefined,
    item_variant: variant || formatVariant(sku?.colorOption, sku?.sizeOption),
    price: getUnitPrice(item),
    quantity: Number(quantity ?? 1),
  };
}

/** Multiplies each add-on's quantity by the quantity of its main line. */
function mapItems(items: readonly AnalyticsItem[] = []) {
  // An add-on of quantity 1 whose main line has quantity 2 counts as 2; without a main line in the
  // list the factor is 1.
  const getMainLineQuantity = ({ groupUuid }: AnalyticsItem) =>
    items.find((item) => item.isMainProperty && item.groupUuid === groupUuid)?.quantity ?? 1;
  return items.map((item) => ({
    ...mapItem(item),
    quantity: Number(item.quantity ?? 1) * (item.isMainProperty ? 1 : Number(getMainLineQuantity(item))),
  }));
}

let isDataCollectionEnabled = false;

export const FirebaseAnalyticsService = {
  mapItem,
  mapItems,

  async trackEvent({ eventName, params = {} }: { eventName: string; params?: object }) {
    if (!isSupportedEvent(eventName)) {
      // Reaches the caller as a rejected promise, not as an exception, because the function is
      // async.
      throw new Error(`FirebaseAnalyticsService: "${eventName}" is not supported.`);
    }
    if (!isDataCollectionEnabled) {
      await firebase.enable();
      // Set only after enabling succeeds, so that a failed attempt is repeated with the next
      // event.
      isDataCollectionEnabled = true;
    }
    return firebase.log(eventName, convertKeysToSnakeCase(params));
  },
};
