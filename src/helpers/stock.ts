import type { DeliveryType, Sku } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { shopNow, toShopTime } from '@/core/shop-clock';
import { stateStore } from '@/core/store';

type StockLevel = number | null | undefined;

/** Returns the stock level, or `Infinity` if it is null or undefined, because the stock is then unlimited. */
export const parseStockLevel = (stockLevel: StockLevel) => stockLevel ?? Number.POSITIVE_INFINITY;

/**
 * Returns whether a SKU is sold out. Unlike in `parseStockLevel`, only null means unlimited stock. If
 * `stockLevel` is missing, the SKU counts as sold out.
 */
export function isSkuSoldOut(sku?: Pick<Sku, 'notAllowedToCheckout' | 'stockLevel'> | null) {
  if (!sku) return true;
  const { notAllowedToCheckout, stockLevel = 0 } = sku;
  return notAllowedToCheckout === true || parseStockLevel(stockLevel) <= 0;
}

export function isSkuAllowToCheckout({
  stockLevel,
  quantity,
  skuIsInactive,
}: {
  stockLevel?: StockLevel;
  quantity?: number | null;
  skuIsInactive?: boolean | null;
} = {}) {
  const availableQuantity = parseStockLevel(stockLevel);
  return !skuIsInactive && availableQuantity > 0 && availableQuantity >= (quantity ?? 1);
}

interface OrderingPeriod {
  slotCode?: string | null;
  fromTime?: string | null;
  toTime?: string | null;
}

/**
 * Converts a time such as "14:30" or "2:30 PM" to minutes since midnight, regardless of the app's language.
 * Returns NaN if the time is invalid.
 */
function parseMinutesOfDay(time?: string | null) {
  const [, hours, minutes, meridiem] =
    /^\s*(\d{1,2}):(\d{2})(?::\d{2})?\s*([ap]m)?\s*$/i.exec(time ?? '') ?? [];
  if (!meridiem) return Number(hours) * 60 + Number(minutes);
  return ((Number(hours) % 12) + (meridiem.toLowerCase() === 'pm' ? 12 : 0)) * 60 + Number(minutes);
}

/**
 * Returns whether a time is within an ordering period. The end of the period is exclusive. If the end is not
 * after the start, the period spans midnight.
 */
function isInPeriod({ fromTime, toTime }: OrderingPeriod, minutesOfDay: number) {
  const start = parseMinutesOfDay(fromTime);
  const end = parseMinutesOfDay(toTime);
  if (Number.isNaN(start + end)) return false;
  return start < end
    ? minutesOfDay >= start && minutesOfDay < end
    : minutesOfDay >= start || minutesOfDay < end;
}

/**
 * Returns the code of the current ordering period, or an empty string if there is none. The selected store's
 * periods take precedence over the brand's periods.
 */
export function getCurrentSlotCode(): string {
  const { orderMethod, stores } = stateStore.getState();
  const storeCode = orderMethod.orderMethod.store.code;
  const store = storeCode ? stores.stores.find(({ code }) => code === storeCode) : undefined;
  const currentTime = shopNow();
  const minutesOfDay = currentTime.hour() * 60 + currentTime.minute();
  const findSlotCode = (periods?: OrderingPeriod[] | null) =>
    periods?.findLast((period) => isInPeriod(period, minutesOfDay))?.slotCode;
  return (
    findSlotCode(store?.orderingPeriods) ||
    findSlotCode(SystemSettingService.getVendorSpecificSettings('ordering_periods', [])) ||
    ''
  );
}

/** A date, or a time of the current day such as "14:30". */
type DateOrTime = Parameters<typeof toShopTime>[0];

const toDateTime = (time: DateOrTime) =>
  typeof time === 'string'
    ? shopNow().startOf('day').add(parseMinutesOfDay(time), 'minute')
    : toShopTime(time);

/** Returns a time slot every `interval` minutes from `start` to `end`, formatted for display. */
export function generateTimeslots({
  start,
  end,
  interval,
}: {
  start: DateOrTime;
  end: DateOrTime;
  interval: number;
}) {
  const slots: string[] = [];
  if (!(interval > 0)) return slots;
  const endTime = toDateTime(end);
  for (
    let time = toDateTime(start);
    !time.isAfter(endTime) && time.isValid();
    time = time.add(interval, 'minute')
  ) {
    slots.push(time.format('LT'));
  }
  return slots;
}

/** Returns the order number that the customer sees, padded to four digits. */
export const getCustomerOrderNo = (number?: string | number | null) =>
  String(number ?? '')
    .trim()
    .padStart(4, '0');

const DELIVERY_TYPES: Omit<DeliveryType, 'id'>[] = [
  {
    code: 'take_home',
    name: 'Take home',
    requireDeliveryAddress: false,
    requireCourierService: false,
    requirePickupStore: false,
  },
  {
    code: 'collect_at_store',
    name: 'Collect at store',
    requireDeliveryAddress: false,
    requireCourierService: false,
    requirePickupStore: true,
  },
  {
    code: 'delivered_by_store',
    name: 'Delivered by store',
    requireDeliveryAddress: true,
    requireCourierService: true,
    requirePickupStore: true,
  },
  {
    code: 'shipped_from_warehouse',
    name: 'Shipped from warehouse',
    requireDeliveryAddress: true,
    requireCourierService: true,
    requirePickupStore: false,
  },
];

/** Returns the delivery type with this code. If `type` is already a delivery type, returns it unchanged. */
export const resolveDeliveryType = <T>(type: T) =>
  typeof type === 'string' ? DELIVERY_TYPES.find(({ code }) => code === type) : type;

/**
 * Returns the total quantity of each entry, including nested quantities. Omits entries without a positive
 * total.
 */
export function getCountableQuantities(quantities: Record<string, unknown>): Record<string, number> {
  const getTotal = (value: unknown): number => {
    if (typeof value === 'number') return value;
    if (typeof value !== 'object' || value === null) return 0;
    return Object.values(value).reduce<number>((total, part) => total + (Number(part) || 0), 0);
  };
  return Object.fromEntries(
    Object.entries(quantities)
      .map(([name, value]) => [name, getTotal(value)] as const)
      .filter(([, quantity]) => quantity > 0),
  );
}
