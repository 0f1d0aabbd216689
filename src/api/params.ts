import { deepMerge, isDeepEqual, isRecord } from '@/core/json';
import { camelCase } from '@/core/key-case';
import { OrderMethodService } from '@/core/order-method';
import type { Json } from '@/core/records';
import { PLACEHOLDER, SystemSettingService } from '@/core/settings';
import { shopNow } from '@/core/shop-clock';
import { stateStore } from '@/core/store';
import { getCurrentSlotCode } from '@/helpers/stock';
import type { Query } from './client';
import { fetchStoreDateTimeInformation } from './endpoints/stores';

const WAREHOUSE = 'warehouse';

/** The menu configuration of an order method or its channel. */
interface MenuConfiguration {
  menuFilters?: string[] | null;
  menuNotFilters?: string[] | null;
  useMenuCodeFilter?: boolean | null;
}

const NAMES: Record<string, string> = {
  store: 'storeCode',
  storeCode: 'storeCode',
  commerceChannel: 'commerceChannelCode',
  commerceChannelCode: 'commerceChannelCode',
  timeSlot: 'timeslotCode',
  timeslot: 'timeslotCode',
  timeslotCode: 'timeslotCode',
  date: 'today',
  today: 'today',
};

/** The menu rules that hold now: the order method's own, else those of its channel. */
export function getMenuFilters() {
  const method: MenuConfiguration & { commerceChannel?: string | null } = OrderMethodService.getOrderMethod();
  const channel = stateStore
    .getState()
    .commerceChannels.commerceChannels.find(({ code }) => code === method.commerceChannel);
  const configured: MenuConfiguration = channel?.publicConfig?.['20221219'] ?? {};
  const known = (names?: string[] | null) => (names ?? []).map((name) => NAMES[camelCase(name)] ?? name);
  return {
    menuFilters: known(method.menuFilters ?? configured.menuFilters),
    menuNotFilters: known(method.menuNotFilters ?? configured.menuNotFilters),
    useMenuCodeFilter: Boolean(
      method.useMenuCodeFilter === undefined ? configured.useMenuCodeFilter : method.useMenuCodeFilter,
    ),
  };
}

/** Menus name weekdays in English, whatever language the application speaks. */
function today() {
  const now = shopNow();
  return { weekday: now.locale('en').format('dddd'), date: now.format('YYYYMMDD') };
}

/** The current values of the menu filters' variables; any other name is a literal value. */
function menuValues(): Record<string, string | null | undefined> {
  const { commerceChannel, store } = OrderMethodService.getOrderMethod();
  const { weekday, date } = today();
  return {
    storeCode: store?.code,
    commerceChannelCode: commerceChannel,
    timeslotCode: getCurrentSlotCode(),
    today: date,
    dayOfWeek: weekday,
  };
}

/** Whether the shop's skus have this menu field at all. */
export const hasMenuField = (field: string) =>
  stateStore
    .getState()
    .metaDefinitions.metaDefinitions.some(
      ({ metaModelName, fieldKey }) => metaModelName === 'sku' && fieldKey === field,
    );

interface Prefixed {
  /** The record whose skus are meant: "skus" for departments and categories. */
  prefix?: string;
}

const keyOf = (name: string, prefix?: string) => (prefix ? `${prefix}|${name}` : name);

function getMetaMenuFilterParams({ prefix }: Prefixed = {}): Query {
  const withFilter = hasMenuField('menu_filter');
  const withNotFilter = hasMenuField('menu_not_filter');
  if (!withFilter && !withNotFilter) return {};
  const { menuFilters, menuNotFilters } = getMenuFilters();
  const values = menuValues();
  const resolved = (names: string[]) =>
    names
      .map((name) => (Object.hasOwn(values, camelCase(name)) ? values[camelCase(name)] : name))
      .filter(Boolean);
  return {
    ...(withFilter && { [keyOf('meta_menu_filter_exist_all', prefix)]: resolved(menuFilters) }),
    ...(withNotFilter && {
      [keyOf('meta_menu_not_filter_not_exist_any', prefix)]: resolved(menuNotFilters),
    }),
  };
}

const MENU_CODES = 'meta_menu_code_filter_exist_any';

/** Asks which menus the store serves today, where the menu-code filter is on. */
async function getMetaMenuCodeFilterParamsAsync({ prefix }: Prefixed = {}): Promise<Query> {
  if (!hasMenuField('menu_code_filter') || !getMenuFilters().useMenuCodeFilter) return {};
  const { cart, orderMethod } = stateStore.getState();
  const id = cart.cart.cartShipments?.[0]?.inventoryStore?.id || orderMethod.orderMethod.store.id;
  if (!id || id === WAREHOUSE) return {};
  const { dateTimeInformation } = await fetchStoreDateTimeInformation({ id });
  const codes = dateTimeInformation?.menuCodes ?? [];
  return codes.length ? { [keyOf(MENU_CODES, prefix)]: codes } : {};
}

/** Adds the menu codes to a list's filters. Later pages already have them, so they are not fetched again. */
export async function addMenuCodes(filters: Query, { prefix }: Prefixed = {}): Promise<Query> {
  if (keyOf(MENU_CODES, prefix) in filters) return filters;
  return { ...filters, ...(await getMetaMenuCodeFilterParamsAsync({ prefix })) };
}

/** Stock and prices of the chosen store. */
function getInventoryStoreCodeEqParam(): Query {
  const code = OrderMethodService.getOrderMethod().store?.code;
  return !code || code === WAREHOUSE ? {} : { inventoryStoreCodeEq: code, priceStoreCodeEq: code };
}

const MENU_KEY =
  /(?:^|\w+\|)(?:meta_menu(?:_not)?_filter(?:_not)?_exist|metaMenu(?:Not)?Filter(?:Not)?Exist)(?:_all|All|_any|Any)/;

/** The query that the server's settings give for lists of a resource in a context. */
function getIndexEndpointQueryParams({
  endpoint,
  target,
}: {
  endpoint?: string;
  target?: string;
} = {}): Query {
  if (!endpoint || !target) return {};
  return convertQueryToParams(SystemSettingService.get(`api.v2.${endpoint}.index.${target}.mobile.query`));
}

/**
 * Fills a query's placeholders, "{{data.store}}" for one. Menu filters left empty are dropped; elsewhere a placeholder
 * without a value becomes empty, since the placeholder itself would match nothing.
 */
function convertQueryToParams(query?: Query | null): Query {
  const { weekday, date } = today();
  const values = menuValues();
  const data: Record<string, string | null | undefined> = {
    weekday,
    date,
    store: values.storeCode,
    commerceChannel: values.commerceChannelCode,
    orderingPeriod: values.timeslotCode,
  };
  const render = (template: unknown) => {
    let readable = true;
    const text = String(template ?? '').replace(PLACEHOLDER, (_, first?: string, second?: string) => {
      const field = /^\s*data\.(\w+)\s*$/.exec(first ?? second ?? '')?.[1];
      readable &&= field !== undefined;
      return (field && Object.hasOwn(data, field) && data[field]) || '';
    });
    return readable ? text : '';
  };
  const filledIn = (value: Json): Json => {
    if (Array.isArray(value)) return value.map(filledIn).filter((one) => one !== '');
    if (isRecord(value)) return Object.fromEntries(Object.entries(value).map(([k, v]) => [k, filledIn(v)]));
    return typeof value === 'string' ? render(value) : value;
  };
  let params: Query = {};
  for (const [key, value] of Object.entries(query ?? {})) {
    const isMenu = MENU_KEY.test(key);
    const filled: Json = isMenu ? [value].flat().map(render).filter(Boolean) : filledIn(value);
    if (isMenu && !filled.length) continue;
    // A dot in a key means a nested object.
    params = deepMerge(
      params,
      key.split('.').reduceRight<Json>((inner, name) => ({ [name]: inner }), filled),
    );
  }
  return params;
}

/** Whether departments loaded with this query are stale, because the store or the menu filters have changed. */
function isMetaMenuFilterInvalidate(query: Query = {}): boolean {
  const configured = getIndexEndpointQueryParams({ endpoint: 'departments', target: 'menu' });
  if (Object.keys(configured).some((key) => key in query && !isDeepEqual(query[key], configured[key])))
    return true;
  const current = Object.entries(getMetaMenuFilterParams());
  const stored = Object.keys(query).filter((key) => MENU_KEY.test(key));
  if (stored.length !== current.length) return true;
  return current.some(([name, values]) => {
    const key = stored.findLast((other) => other.includes(name));
    const before = new Set(key ? [query[key]].flat() : []);
    const now = new Set([values].flat());
    return before.size !== now.size || [...now].some((value) => !before.has(value));
  });
}

/** Catalogue parameters that depend on the order method; computed at each call. */
export const ApiParamsService = {
  getMenuFilters,
  getMetaMenuFilterParams,
  getMetaMenuCodeFilterParamsAsync,
  getInventoryStoreCodeEqParam,
  getIndexEndpointQueryParams,
  convertQueryToParams,
  isMetaMenuFilterInvalidate,
};
