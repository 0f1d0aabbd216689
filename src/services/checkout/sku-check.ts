import { getMenuFilters, hasMenuField } from '@/api/params';
import { isEmpty } from '@/core/json';
import { pascalCase, toSnakeCaseKey } from '@/core/key-case';
import { OrderMethodService } from '@/core/order-method';
import type { Sku, Store } from '@/core/records';
import { shopNow } from '@/core/shop-clock';
import { stateStore } from '@/core/store';
import { findListedStore, isStoreOpen } from '@/helpers/opening-hours';
import { getCurrentSlotCode } from '@/helpers/ordering-periods';
import { isSkuSoldOut } from '@/helpers/stock';

/** The conditions of a SKU's menu rules. "|" joins conditions that have to apply together. */
const MENU_FILTER_CONDITIONS = ['commerceChannel', 'store', 'timeSlot', 'dayOfWeek'];
const MENU_NOT_FILTER_CONDITIONS = [
  ...MENU_FILTER_CONDITIONS,
  'store|timeSlot',
  'store|dayOfWeek',
  'store|dayOfWeek|timeSlot',
  'dayOfWeek|timeSlot',
];

/** Returns the selected store, or the store that supplies the cart if none is selected. */
function findSellingStore(): Partial<Store> | null | undefined {
  const { code } = OrderMethodService.getOrderMethod().store ?? {};
  if (code) return findListedStore(code);
  const inventoryStore = stateStore.getState().cart.cart.cartShipments?.[0]?.inventoryStore;
  return findListedStore(inventoryStore?.code) ?? (inventoryStore && { code: inventoryStore.code });
}

export interface SkuCheckOptions {
  sku?: Sku | null;
  /** The codes of the menus that the store serves today. */
  storeMenuCodes?: readonly string[];
  /** The checks to skip. */
  exclusions?: Record<string, boolean | undefined> | null;
}

/**
 * Checks whether a SKU can be ordered now. Returns the result of each check, which is true if the SKU passes.
 */
export function validateSku({
  sku,
  storeMenuCodes = [],
  exclusions,
}: SkuCheckOptions): Record<string, boolean> {
  if (!sku || isEmpty(sku)) return {};
  const store = findSellingStore();
  const { menuFilter, menuNotFilter, menuCodeFilter } = sku.meta ?? {};

  const usesMenuCodes = storeMenuCodes.length > 0 && getMenuFilters().useMenuCodeFilter;
  const isOnTodaysMenu = storeMenuCodes.some((code) => menuCodeFilter?.includes(code));
  // Skip the weekday check if the SKU is on a menu that the store serves today.
  const skippedChecks: NonNullable<SkuCheckOptions['exclusions']> = {
    ...exclusions,
    ...(usesMenuCodes && isOnTodaysMenu && { dayOfWeek: true }),
  };
  const isSkipped = (key: string) => key.split('|').some((part) => skippedChecks[part] === true);

  const currentValues: Record<string, string | null | undefined> = {
    commerceChannel: OrderMethodService.getOrderMethod().commerceChannel,
    store: store?.code,
    timeSlot: getCurrentSlotCode(),
    dayOfWeek: shopNow().locale('en').format('dddd'),
  };
  const includesCurrentValue = (list: readonly string[] | null | undefined, key: string) => {
    const values = key.split('|').map((part) => currentValues[part] ?? '');
    return list?.includes(values.join('|')) === true;
  };
  const checkMenuRules = (field: string, keys: readonly string[], passes: (key: string) => boolean) => {
    const isFieldDefined = hasMenuField(toSnakeCaseKey(field));
    return Object.fromEntries(
      keys.map((key) => [
        field + key.split('|').map(pascalCase).join(''),
        !isFieldDefined || isSkipped(key) || passes(key),
      ]),
    );
  };

  return {
    stockLevel: isSkipped('stockLevel') || !isSkuSoldOut(sku),
    storeOpeningHours: isSkipped('storeOpeningHours') || isStoreOpen(store),
    storeSettings: store?.meta?.disableTakeAwayOrdering !== true,
    menuCodeFilter: isSkipped('menuCodeFilter') || !usesMenuCodes || isOnTodaysMenu,
    ...checkMenuRules('menuFilter', MENU_FILTER_CONDITIONS, (key) => includesCurrentValue(menuFilter, key)),
    ...checkMenuRules(
      'menuNotFilter',
      MENU_NOT_FILTER_CONDITIONS,
      (key) => !includesCurrentValue(menuNotFilter, key),
    ),
  };
}
