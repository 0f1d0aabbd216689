import type { DeliveryType, Sku } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { shopNow, toShopTime } from '@/core/shop-clock';
import { stateStore } from '@/core/store';

type StockLevel = number | null | undefined;

/** The units left; without a level there is no limit. */
export const parseStockLevel = (stockLevel: StockLevel) => stockLevel ?? Number.POSITIVE_INFINITY;

/** A sku without a `stockLevel` field counts as sold out; null means unlimited. */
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
  const left = parseStockLevel(stockLevel);
  return !skuIsInactive && left > 0 && left >= (quantity ?? 1);
}

interface OrderingPeriod {
  slotCode?: string | null;
  fromTime?: string | null;
  toTime?: string | null;
}

/** Minutes since midnight of "14:30" or "2:30 PM", whatever language the application speaks. */
function minutesOfDay(time?: string | null) {
  const [, hours, minutes, half] = /^\s*(\d{1,2}):(\d{2})(?::\d{2})?\s*([ap]m)?\s*$/i.exec(time ?? '') ?? [];
  if (!half) return Number(hours) * 60 + Number(minutes);
  return ((Number(hours) % 12) + (half.toLowerCase() === 'pm' ? 12 : 0)) * 60 + Number(minutes);
}

/** A period includes its start but not its end, and spans midnight when the end is not after the start. */
function holds({ fromTime, toTime }: OrderingPeriod, now: number) {
  const start = minutesOfDay(fromTime);
  const end = minutesOfDay(toTime);
  if (Number.isNaN(start + end)) return false;
  return start < end ? now >= start && now < end : now >= start || now < end;
}

/** The code of the current ordering period, the chosen store's before the brand's; "" outside all periods. */
export function getCurrentSlotCode(): string {
  const { orderMethod, stores } = stateStore.getState();
  const storeCode = orderMethod.orderMethod.store.code;
  const store = storeCode ? stores.stores.find(({ code }) => code === storeCode) : undefined;
  const clock = shopNow();
  const now = clock.hour() * 60 + clock.minute();
  const slot = (periods?: OrderingPeriod[] | null) =>
    periods?.findLast((period) => holds(period, now))?.slotCode;
  return (
    slot(store?.orderingPeriods) ||
    slot(SystemSettingService.getVendorSpecificSettings('ordering_periods', [])) ||
    ''
  );
}

/** A moment, or a time of today. */
type Time = Parameters<typeof toShopTime>[0];

const timeOfToday = (time: Time) =>
  typeof time === 'string' ? shopNow().startOf('day').add(minutesOfDay(time), 'minute') : toShopTime(time);

/** The times from start to end, every `interval` minutes, as the customer reads them. */
export function generateTimeslots({ start, end, interval }: { start: Time; end: Time; interval: number }) {
  const slots: string[] = [];
  if (!(interval > 0)) return slots;
  const last = timeOfToday(end);
  for (
    let time = timeOfToday(start);
    !time.isAfter(last) && time.isValid();
    time = time.add(interval, 'minute')
  ) {
    slots.push(time.format('LT'));
  }
  return slots;
}

/** The order number shown to the customer, padded to four digits. */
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

/** The record of a delivery type's code; anything but a text comes back as it is. */
export const resolveDeliveryType = <T>(type: T) =>
  typeof type === 'string' ? DELIVERY_TYPES.find(({ code }) => code === type) : type;

/** Keeps the quantities above 0; a record of quantities counts as their sum. */
export function getCountableQuantities(quantities: Record<string, unknown>): Record<string, number> {
  const sum = (value: unknown): number => {
    if (typeof value === 'number') return value;
    if (typeof value !== 'object' || value === null) return 0;
    return Object.values(value).reduce<number>((total, part) => total + (Number(part) || 0), 0);
  };
  return Object.fromEntries(
    Object.entries(quantities)
      .map(([name, value]) => [name, sum(value)] as const)
      .filter(([, quantity]) => quantity > 0),
  );
}
