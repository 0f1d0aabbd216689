import { toSnakeCase } from '@/core/key-case';
import type { Code, ColorOption, Json, Product, Sku } from '@/core/records';
import { firebase } from '@/platform/analytics';
import type { FirebaseEvent } from '@/platform/analytics/types';

const EVENTS: readonly string[] = [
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

const isEvent = (name: string): name is FirebaseEvent => EVENTS.includes(name);

/** What is sold, bought or looked at. */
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

/** What one unit costs. */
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

const variantOf = (color?: ColorOption | null, size?: Code | null) =>
  [color?.name, size?.name].filter(Boolean).join(' / ');

function mapItem(item: AnalyticsItem = {}) {
  const { brand, category, id, product, quantity, sku, title, variant } = item;
  const productCode = product?.code || sku?.product?.code || '';
  return {
    item_brand: brand || '',
    item_category: category || '',
    item_id: id || sku?.code || `${productCode}-${sku?.colorOption?.code || ''}`,
    item_name: title || product?.title || sku?.product?.title || undefined,
    item_variant: variant || variantOf(sku?.colorOption, sku?.sizeOption),
    price: getUnitPrice(item),
    quantity: Number(quantity ?? 1),
  };
}

let isCollecting = false;

export const FirebaseAnalyticsService = {
  mapItem,
  mapItems: (items: readonly AnalyticsItem[] = []) => items.map(mapItem),

  async trackEvent({ eventName, params = {} }: { eventName: string; params?: object }) {
    if (!isEvent(eventName)) {
      throw new Error(`FirebaseAnalyticsService: "${eventName}" is not supported.`);
    }
    if (!isCollecting) {
      await firebase.enable();
      isCollecting = true;
    }
    return firebase.log(eventName, toSnakeCase(params));
  },
};
