import type { FilterCategory } from '@/components/lists/filter-list';
import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { MetaDefinition, Store } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { type FilterChoice, type RefinedFilters, toggleFilter } from '@/helpers/refined-filters';

const FIELD_KEYS = [
  'amenities',
  'brand',
  'cuisine',
  'district',
  'district_hong_kong_island',
  'district_kowloon',
  'district_new_territories',
  'district_islands',
];

const SUFFIXES = ['eq', 'null', 'existAny', 'existAll', 'notExistAny', 'notExistAll'];

const FILTER = 'screens.storeLocator.filter';

const supportedSuffix = (suffix: unknown) =>
  SUFFIXES.find((known) => known === camelCase(String(suffix ?? '').replace(/^[_-]+/, '')));

/** The name of the store list's query parameter for a field, such as "metaCuisineEq". */
function filterTypeOf(fieldKey: string) {
  // Read through its parent, because a lookup of the map itself would return only its "default" entry.
  const suffixes = SystemSettingService.getThemeConfig(FILTER)?.metaQuerySuffix ?? {};
  // The keys of a setting arrive in camel case.
  const suffix = supportedSuffix(suffixes[camelCase(fieldKey)]) ?? supportedSuffix(suffixes.default) ?? 'eq';
  return camelCase(`meta_${fieldKey}_${suffix}`);
}

/** One row for each enumerated store field that is offered, in the order of the definitions. */
export function storeFilterCategories(
  definitions: readonly MetaDefinition[],
  stores: readonly Store[],
): FilterCategory[] {
  const offered = [
    ...FIELD_KEYS,
    ...SystemSettingService.getThemeConfig<string[]>(`${FILTER}.supportedFiltersAppend`, []),
  ];
  const logoOf = (brand?: string | null) => stores.find(({ meta }) => meta?.brand === brand)?.meta?.brandLogo;

  return definitions.flatMap((definition) => {
    const { metaModelName, fieldKey, fieldName, fieldType, metaDefinitionValueListItems: items } = definition;
    const isOffered = metaModelName === 'store' && fieldType === 'enum' && offered.includes(fieldKey ?? '');
    if (!isOffered || !fieldKey || !items?.length) return [];
    const id = camelCase(fieldKey);
    return {
      id,
      name: t(`screens.storeFilter.${id}`, { defaultValue: fieldName ?? '' }),
      screen: 'FilterCategory',
      filterType: filterTypeOf(fieldKey),
      data: items
        .filter(({ enabled }) => enabled)
        .map(({ name, value }) => ({ name, code: value, brandLogo: logoOf(value) })),
    };
  });
}

/** A type whose last value is taken back keeps its key, so it can still be cleared. */
export const toggleStoreFilter = (filters: RefinedFilters, type: string, choice: FilterChoice) => ({
  [type]: undefined,
  ...toggleFilter(filters, type, choice, { several: true }),
});
