import type { FilterCategory } from '@/components/lists/filter-list';
import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { MetaDefinition, Store } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { type FilterChoice, type RefinedFilters, toggleFilter } from '@/helpers/refined-filters';

const DEFAULT_FILTER_FIELD_KEYS = [
  'amenities',
  'brand',
  'cuisine',
  'district',
  'district_hong_kong_island',
  'district_kowloon',
  'district_new_territories',
  'district_islands',
];

const SUPPORTED_QUERY_SUFFIXES = ['eq', 'null', 'existAny', 'existAll', 'notExistAny', 'notExistAll'];

const FILTER_THEME_PATH = 'screens.storeLocator.filter';

const findSupportedSuffix = (suffix: unknown) =>
  SUPPORTED_QUERY_SUFFIXES.find(
    (supported) => supported === camelCase(String(suffix ?? '').replace(/^[_-]+/, '')),
  );

/** Returns the name of the query parameter that filters stores by this field, such as "metaCuisineEq". */
function getFilterQueryParam(fieldKey: string) {
  // Read the parent of `metaQuerySuffix`. With the path of `metaQuerySuffix` itself, `getThemeConfig` would
  // return only the "default" entry.
  const suffixes = SystemSettingService.getThemeConfig(FILTER_THEME_PATH)?.metaQuerySuffix ?? {};
  // Convert the field key to camelCase, like the keys in the settings.
  const suffix =
    findSupportedSuffix(suffixes[camelCase(fieldKey)]) ?? findSupportedSuffix(suffixes.default) ?? 'eq';
  return camelCase(`meta_${fieldKey}_${suffix}`);
}

/** Returns a filter category for each supported enum field, in the order of the meta definitions. */
export function getStoreFilterCategories(
  definitions: readonly MetaDefinition[],
  stores: readonly Store[],
): FilterCategory[] {
  const supportedFieldKeys = [
    ...DEFAULT_FILTER_FIELD_KEYS,
    ...SystemSettingService.getThemeConfig<string[]>(`${FILTER_THEME_PATH}.supportedFiltersAppend`, []),
  ];
  const findBrandLogo = (brand?: string | null) =>
    stores.find(({ meta }) => meta?.brand === brand)?.meta?.brandLogo;

  return definitions.flatMap((definition) => {
    const { metaModelName, fieldKey, fieldName, fieldType, metaDefinitionValueListItems: items } = definition;
    const isSupported =
      metaModelName === 'store' && fieldType === 'enum' && supportedFieldKeys.includes(fieldKey ?? '');
    if (!isSupported || !fieldKey || !items?.length) return [];
    const id = camelCase(fieldKey);
    return {
      id,
      name: t(`screens.storeFilter.${id}`, { defaultValue: fieldName ?? '' }),
      screen: 'FilterCategory',
      filterType: getFilterQueryParam(fieldKey),
      data: items
        .filter(({ enabled }) => enabled)
        .map(({ name, value }) => ({ name, code: value, brandLogo: findBrandLogo(value) })),
    };
  });
}

/**
 * Selects or deselects a filter option. Keeps the filter's key even if none of its options is selected, so
 * that the header still shows the Clear button.
 */
export const toggleStoreFilter = (filters: RefinedFilters, type: string, choice: FilterChoice) => ({
  [type]: undefined,
  ...toggleFilter(filters, type, choice, { allowsSeveralChoices: true }),
});
