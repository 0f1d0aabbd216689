import { getMenuFilters, hasMenuField } from '@/api/params';
import { isEmpty } from '@/core/json';
import { pascalCase, toSnakeCaseKey } from '@/core/key-case';
import { OrderMethodService } from '@/core/order-method';
import type { Sku, Store } from '@/core/records';
import { shopNow } from '@/core/shop-clock';
import { stateStore } from '@/core/store';
import { getListedStore, isStoreOpen } from '@/helpers/opening-hours';
import { getCurrentSlotCode, isSkuSoldOut } from '@/helpers/stock';

/** What a menu may allow or rule out; "|" joins what has to hold together. */
const ALLOWED = ['commerceChannel', 'store', 'timeSlot', 'dayOfWeek'];
const RULED_OUT = [
  ...ALLOWED,
  'store|timeSlot',
  'store|dayOfWeek',
  'store|dayOfWeek|timeSlot',
  'dayOfWeek|timeSlot',
];

/** The store that sells: the chosen one, else the one from whose stock the cart is served. */
function sellingStore(): Partial<Store> | null | undefined {
  const { code } = OrderMethodService.getOrderMethod().store ?? {};
  if (code) return getListedStore(code);
  const stock = stateStore.getState().cart.cart.cartShipments?.[0]?.inventoryStore;
  return getListedStore(stock?.code) ?? (stock && { code: stock.code });
}

export interface SkuCheck {
  sku?: Sku | null;
  /** What the store serves today. */
  storeMenuCodes?: readonly string[];
  /** Checks that are switched off. */
  exclusions?: Record<string, boolean | undefined> | null;
}

/** Whether a sku can be ordered here and now, check by check: true where it passes. */
export function validateSku({ sku, storeMenuCodes = [], exclusions }: SkuCheck): Record<string, boolean> {
  if (!sku || isEmpty(sku)) return {};
  const store = sellingStore();
  const { menuFilter, menuNotFilter, menuCodeFilter } = sku.meta ?? {};

  const filtersByCode = storeMenuCodes.length > 0 && getMenuFilters().useMenuCodeFilter;
  const isServed = storeMenuCodes.some((code) => menuCodeFilter?.includes(code));
  // A menu that the store serves today decides about the day by itself.
  const off: NonNullable<SkuCheck['exclusions']> = {
    ...exclusions,
    ...(filtersByCode && isServed && { dayOfWeek: true }),
  };
  const isOff = (key: string) => key.split('|').some((part) => off[part] === true);

  const now: Record<string, string | null | undefined> = {
    commerceChannel: OrderMethodService.getOrderMethod().commerceChannel,
    store: store?.code,
    timeSlot: getCurrentSlotCode(),
    dayOfWeek: shopNow().locale('en').format('dddd'),
  };
  const names = (list: readonly string[] | null | undefined, key: string) => {
    const values = key.split('|').map((part) => now[part] ?? '');
    return list?.includes(values.join('|')) === true;
  };
  const rules = (field: string, keys: readonly string[], passes: (key: string) => boolean) => {
    const isUsed = hasMenuField(toSnakeCaseKey(field));
    return Object.fromEntries(
      keys.map((key) => [
        field + key.split('|').map(pascalCase).join(''),
        !isUsed || isOff(key) || passes(key),
      ]),
    );
  };

  return {
    stockLevel: isOff('stockLevel') || !isSkuSoldOut(sku),
    storeOpeningHours: isOff('storeOpeningHours') || isStoreOpen(store),
    storeSettings: store?.meta?.disableTakeAwayOrdering !== true,
    menuCodeFilter: isOff('menuCodeFilter') || !filtersByCode || isServed,
    ...rules('menuFilter', ALLOWED, (key) => names(menuFilter, key)),
    ...rules('menuNotFilter', RULED_OUT, (key) => !names(menuNotFilter, key)),
  };
}
