import type { DeliveryType, Sku } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { shopNow, toShopTime } from '@/core/shop-clock';
import { stateStore } from '@/core/store';

type StockLevel = number | null | undefined;

/** Returns the number of units in stock, or infinity if there is no stock level. */
export const parseStockLevel = (stockLevel: StockLevel) => stockLevel ?? Number.POSITIVE_INFINITY;

/**
 * Whether a SKU is sold out. If `stockLevel` is missing, the SKU counts as sold out. If it is null, the stock
 * is unlimited.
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

/** Converts a time such as "14:30" or "2:30 PM" to minutes since midnight. Works in every app language. */
function parseMinutesOfDay(time?: string | null) {
  const [, hours, minutes, meridiem] =
    /^\s*(\d{1,2}):(\d{2})(?::\d{2})?\s*([ap]m)?\s*$/i.exec(time ?? '') ?? [];
  if (!meridiem) return Number(hours) * 60 + Number(minutes);
  return ((Number(hours) % 12) + (meridiem.toLowerCase() === 'pm' ? 12 : 0)) * 60 + Number(minutes);
}

/**
 * Whether an ordering period contains the time. The end is exclusive, and a period spans midnight if its end
 * is not after its start.
 */
function isInPeriod({ fromTime, toTime }: OrderingPeriod, now: number) {
  const start = parseMinutesOfDay(fromTime);
  const end = parseMinutesOfDay(toTime);
  if (Number.isNaN(start + end)) return false;
  return start < end ? now >= start && now < end : now >= start || now < end;
}

/**
 * Returns the code of the current ordering period, or an empty string if there is none. Periods of the
 * selected store take precedence over those of the brand.
 */
export function getCurrentSlotCode(): string {
  const { orderMethod, stores } = stateStore.getState();
  const storeCode = orderMethod.orderMethod.store.code;
  const store = storeCode ? stores.stores.find(({ code }) => code === storeCode) : undefined;
  const clock = shopNow();
  const now = clock.hour() * 60 + clock.minute();
  const findSlotCode = (periods?: OrderingPeriod[] | null) =>
    periods?.findLast((period) => isInPeriod(period, now))?.slotCode;
  return (
    findSlotCode(store?.orderingPeriods) ||
    findSlotCode(SystemSettingService.getVendorSpecificSettings('ordering_periods', [])) ||
    ''
  );
}

/** A date, or a time of today such as "14:30". */
type Time = Parameters<typeof toShopTime>[0];

const toDateTime = (time: Time) =>
  typeof time === 'string'
    ? shopNow().startOf('day').add(parseMinutesOfDay(time), 'minute')
    : toShopTime(time);

/** Returns the times from start to end in steps of `interval` minutes, formatted for the customer. */
export function generateTimeslots({ start, end, interval }: { start: Time; end: Time; interval: number }) {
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

/** Returns the delivery type with this code. Anything but a string is returned unchanged. */
export const resolveDeliveryType = <T>(type: T) =>
  typeof type === 'string' ? DELIVERY_TYPES.find(({ code }) => code === type) : type;

/** Returns the quantities above 0. Nested quantities are added up. */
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
