import { convertKeysToSnakeCase } from '@/core/key-case';
import type { ColorOption, Json, Product, ProductSize, Sku } from '@/core/records';
import { firebase } from '@/platform/analytics';
import type { FirebaseEvent } from '@/platform/analytics/types';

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
}

export const getUnitPrice = ({ price, priceDetails, product, sku }: AnalyticsItem) =>
  Number(
    price ||
      priceDetails?.mainPropertyUnitPrice ||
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

let isDataCollectionEnabled = false;

export const FirebaseAnalyticsService = {
  mapItem,
  mapItems: (items: readonly AnalyticsItem[] = []) => items.map(mapItem),

  async trackEvent({ eventName, params = {} }: { eventName: string; params?: object }) {
    if (!isSupportedEvent(eventName)) {
      throw new Error(`FirebaseAnalyticsService: "${eventName}" is not supported.`);
    }
    if (!isDataCollectionEnabled) {
      await firebase.enable();
      isDataCollectionEnabled = true;
    }
    return firebase.log(eventName, convertKeysToSnakeCase(params));
  },
};
