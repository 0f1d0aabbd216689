import { deepMerge, isDeepEqual, isRecord } from '@/core/json';
import { camelCase } from '@/core/key-case';
import { OrderMethodService } from '@/core/order-method';
import type { Json } from '@/core/records';
import { PLACEHOLDER_PATTERN, SystemSettingService } from '@/core/settings';
import { shopNow } from '@/core/shop-clock';
import { stateStore } from '@/core/store';
import { getCurrentSlotCode } from '@/helpers/ordering-periods';
import type { Query } from './client';
import { fetchStoreDateTimeInformation } from './endpoints/stores';

const WAREHOUSE = 'warehouse';

/** Menu settings of an order method or a commerce channel. */
interface MenuConfiguration {
  menuFilters?: string[] | null;
  menuNotFilters?: string[] | null;
  useMenuCodeFilter?: boolean | null;
}

/** Maps the aliases of variables in menu filters to the variable names that `getMenuVariables` uses. */
const VARIABLE_BY_ALIAS: Record<string, string> = {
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

/** Returns the order method's menu settings. Missing settings fall back to those of its commerce channel. */
export function getMenuFilters() {
  const orderMethod: MenuConfiguration & { commerceChannel?: string | null } =
    OrderMethodService.getOrderMethod();
  const channel = stateStore
    .getState()
    .commerceChannels.commerceChannels.find(({ code }) => code === orderMethod.commerceChannel);
  const channelConfiguration: MenuConfiguration = channel?.publicConfig?.['20221219'] ?? {};
  const resolveAliases = (names?: string[] | null) =>
    (names ?? []).map((name) => VARIABLE_BY_ALIAS[camelCase(name)] ?? name);
  return {
    menuFilters: resolveAliases(orderMethod.menuFilters ?? channelConfiguration.menuFilters),
    menuNotFilters: resolveAliases(orderMethod.menuNotFilters ?? channelConfiguration.menuNotFilters),
    useMenuCodeFilter: Boolean(
      orderMethod.useMenuCodeFilter === undefined
        ? channelConfiguration.useMenuCodeFilter
        : orderMethod.useMenuCodeFilter,
    ),
  };
}

/** Returns the current date and weekday. The weekday is always in English, because menu filters expect it. */
function getToday() {
  const now = shopNow();
  return { weekday: now.locale('en').format('dddd'), date: now.format('YYYYMMDD') };
}

/** Returns the values of the variables in menu filters. All other names in a menu filter are literals. */
function getMenuVariables(): Record<string, string | null | undefined> {
  const { commerceChannel, store } = OrderMethodService.getOrderMethod();
  const { weekday, date } = getToday();
  return {
    storeCode: store?.code,
    commerceChannelCode: commerceChannel,
    timeslotCode: getCurrentSlotCode(),
    today: date,
    dayOfWeek: weekday,
  };
}

/** Returns whether the shop has defined this menu field for its SKUs. */
export const hasMenuField = (field: string) =>
  stateStore
    .getState()
    .metaDefinitions.metaDefinitions.some(
      ({ metaModelName, fieldKey }) => metaModelName === 'sku' && fieldKey === field,
    );

interface PrefixOptions {
  /**
   * Prefix for the filter names. For example, "skus" turns `brand` into `skus|brand`, which returns only
   * departments and categories that contain matching SKUs.
   */
  prefix?: string;
}

const addPrefix = (name: string, prefix?: string) => (prefix ? `${prefix}|${name}` : name);

function getMetaMenuFilterParams({ prefix }: PrefixOptions = {}): Query {
  const hasMenuFilter = hasMenuField('menu_filter');
  const hasMenuNotFilter = hasMenuField('menu_not_filter');
  if (!hasMenuFilter && !hasMenuNotFilter) return {};
  const { menuFilters, menuNotFilters } = getMenuFilters();
  const menuVariables = getMenuVariables();
  const resolveVariables = (names: string[]) =>
    names
      .map((name) => (Object.hasOwn(menuVariables, camelCase(name)) ? menuVariables[camelCase(name)] : name))
      .filter(Boolean);
  return {
    ...(hasMenuFilter && {
      [addPrefix('meta_menu_filter_exist_all', prefix)]: resolveVariables(menuFilters),
    }),
    ...(hasMenuNotFilter && {
      [addPrefix('meta_menu_not_filter_not_exist_any', prefix)]: resolveVariables(menuNotFilters),
    }),
  };
}

const MENU_CODE_FILTER = 'meta_menu_code_filter_exist_any';

/** Returns a filter for the menus that the store serves today, if the menu code filter is on. */
async function getMetaMenuCodeFilterParamsAsync({ prefix }: PrefixOptions = {}): Promise<Query> {
  if (!hasMenuField('menu_code_filter') || !getMenuFilters().useMenuCodeFilter) return {};
  const { cart, orderMethod } = stateStore.getState();
  const id = cart.cart.cartShipments?.[0]?.inventoryStore?.id || orderMethod.orderMethod.store.id;
  if (!id || id === WAREHOUSE) return {};
  const { dateTimeInformation } = await fetchStoreDateTimeInformation({ id });
  const menuCodes = dateTimeInformation?.menuCodes ?? [];
  return menuCodes.length ? { [addPrefix(MENU_CODE_FILTER, prefix)]: menuCodes } : {};
}

/** Adds the store's menu codes to a list's filters. On later pages, the filters already contain the codes. */
export async function addMenuCodes(filters: Query, { prefix }: PrefixOptions = {}): Promise<Query> {
  if (addPrefix(MENU_CODE_FILTER, prefix) in filters) return filters;
  return { ...filters, ...(await getMetaMenuCodeFilterParamsAsync({ prefix })) };
}

/** Returns the query parameters that select the current store's stock levels and prices. */
function getInventoryStoreCodeEqParam(): Query {
  const storeCode = OrderMethodService.getOrderMethod().store?.code;
  return !storeCode || storeCode === WAREHOUSE
    ? {}
    : { inventoryStoreCodeEq: storeCode, priceStoreCodeEq: storeCode };
}

/** Matches the names of menu filters in snake case and camel case, with or without a prefix. */
const MENU_FILTER_KEY_PATTERN =
  /(?:^|\w+\|)(?:meta_menu(?:_not)?_filter(?:_not)?_exist|metaMenu(?:Not)?Filter(?:Not)?Exist)(?:_all|All|_any|Any)/;

/** Returns the list query that the system settings define for an endpoint and a target, such as "menu". */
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
 * Fills placeholders such as "{{data.store}}" in a query, and removes empty menu filters. A placeholder
 * without a value becomes an empty string, because the server would otherwise search for the placeholder
 * itself.
 */
function convertQueryToParams(query?: Query | null): Query {
  const { weekday, date } = getToday();
  const menuVariables = getMenuVariables();
  const placeholderValues: Record<string, string | null | undefined> = {
    weekday,
    date,
    store: menuVariables.storeCode,
    commerceChannel: menuVariables.commerceChannelCode,
    orderingPeriod: menuVariables.timeslotCode,
  };
  const fillPlaceholders = (template: unknown) => {
    let hasValidPlaceholders = true;
    const text = String(template ?? '').replace(
      PLACEHOLDER_PATTERN,
      (_, firstGroup?: string, secondGroup?: string) => {
        const field = /^\s*data\.(\w+)\s*$/.exec(firstGroup ?? secondGroup ?? '')?.[1];
        hasValidPlaceholders &&= field !== undefined;
        return (field && Object.hasOwn(placeholderValues, field) && placeholderValues[field]) || '';
      },
    );
    return hasValidPlaceholders ? text : '';
  };
  const fillNestedPlaceholders = (value: Json): Json => {
    if (Array.isArray(value)) return value.map(fillNestedPlaceholders).filter((item) => item !== '');
    if (isRecord(value))
      return Object.fromEntries(Object.entries(value).map(([k, v]) => [k, fillNestedPlaceholders(v)]));
    return typeof value === 'string' ? fillPlaceholders(value) : value;
  };
  let params: Query = {};
  for (const [key, value] of Object.entries(query ?? {})) {
    const isMenuFilter = MENU_FILTER_KEY_PATTERN.test(key);
    const filledValue: Json = isMenuFilter
      ? [value].flat().map(fillPlaceholders).filter(Boolean)
      : fillNestedPlaceholders(value);
    if (isMenuFilter && !filledValue.length) continue;
    // Convert keys in dot notation to nested objects.
    params = deepMerge(
      params,
      key.split('.').reduceRight<Json>((inner, name) => ({ [name]: inner }), filledValue),
    );
  }
  return params;
}

/**
 * Returns whether departments that were loaded with this query are outdated, because the store or the menu
 * filters have changed.
 */
function isMetaMenuFilterInvalidate(query: Query = {}): boolean {
  const configuredQuery = getIndexEndpointQueryParams({ endpoint: 'departments', target: 'menu' });
  if (
    Object.keys(configuredQuery).some((key) => key in query && !isDeepEqual(query[key], configuredQuery[key]))
  )
    return true;
  const currentFilters = Object.entries(getMetaMenuFilterParams());
  const previousFilterKeys = Object.keys(query).filter((key) => MENU_FILTER_KEY_PATTERN.test(key));
  if (previousFilterKeys.length !== currentFilters.length) return true;
  return currentFilters.some(([name, values]) => {
    const key = previousFilterKeys.findLast((previousKey) => previousKey.includes(name));
    const previousValues = new Set(key ? [query[key]].flat() : []);
    const currentValues = new Set([values].flat());
    return (
      previousValues.size !== currentValues.size ||
      [...currentValues].some((value) => !previousValues.has(value))
    );
  });
}

/** Builds catalogue query parameters that depend on the current order method. */
export const ApiParamsService = {
  getMenuFilters,
  getMetaMenuFilterParams,
  getMetaMenuCodeFilterParamsAsync,
  getInventoryStoreCodeEqParam,
  getIndexEndpointQueryParams,
  convertQueryToParams,
  isMetaMenuFilterInvalidate,
};
