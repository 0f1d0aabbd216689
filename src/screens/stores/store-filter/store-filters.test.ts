/*
 * Tests how meta definitions turn into filter categories, and how toggling changes the selected
 * filters. The first test puts a theme configuration into the app's state, because the suffixes
 * and the extra supported fields are read from the settings.
 */
import type { MetaDefinition } from '@/core/records';
import { stateStore } from '@/core/store';
import { fetchSystemSettingsAction } from '@/services/actions';
import { getStoreFilterCategories, toggleStoreFilter } from './store-filters';

/**
 * Builds a definition that passes the checks if its key is supported. One of its two options is
 * disabled, so that each category should end up with a single option.
 */
const createMetaDefinition = (fieldKey: string, overrides: Partial<MetaDefinition> = {}): MetaDefinition => ({
  id: 1,
  metaModelName: 'store',
  fieldType: 'enum',
  fieldKey,
  fieldName: fieldKey,
  metaDefinitionValueListItems: [
    { name: 'One', value: 'one', enabled: true },
    { name: 'Two', value: 'two', enabled: false },
  ],
  ...overrides,
});

test('creates a filter for each supported enum field, with the query suffix from the theme', () => {
  // Each entry takes another path. "existAny" is used as it is, "_null" loses its underscore, and
  // "gt" isn't supported, so brand falls back to the default, which is converted to "notExistAll".
  const metaQuerySuffix = {
    cuisine: 'existAny',
    districtKowloon: '_null',
    brand: 'gt',
    default: '-not-exist-all',
  };
  const value = {
    screens: { storeLocator: { filter: { metaQuerySuffix, supportedFiltersAppend: ['view'] } } },
  };
  // Dispatch before building the categories, which read the settings at the time of the call.
  stateStore.dispatch(
    fetchSystemSettingsAction({ systemSettings: [{ name: 'theme.mobile.config', value }] as never }),
  );
  // Three of these seven definitions must drop out: "size" isn't a supported key, "amenities"
  // isn't an enum, and "district" belongs to another model. "view" stays only because the theme
  // appends it.
  const rows = getStoreFilterCategories(
    [
      ...['view', 'cuisine', 'district_kowloon', 'brand', 'size'].map((key) => createMetaDefinition(key)),
      createMetaDefinition('amenities', { fieldType: 'string' }),
      createMetaDefinition('district', { metaModelName: 'user' }),
    ],
    [{ id: 1, meta: { brand: 'one', brandLogo: 'logo' } }],
  );
  // Also checks the order and the names. Fields without a translation, such as "view", show their
  // field name.
  expect(rows.map(({ name, filterType }) => [name, filterType])).toEqual([
    ['view', 'metaViewNotExistAll'],
    ['Cuisine', 'metaCuisineExistAny'],
    ['district_kowloon', 'metaDistrictKowloonNull'],
    ['Brand', 'metaBrandNotExistAll'],
  ]);
  // The disabled option is gone, and the logo comes from the store whose brand equals the option's
  // value.
  expect(rows[0]?.data).toEqual([{ name: 'One', code: 'one', brandLogo: 'logo' }]);
});

test("keeps a filter's key after the customer has deselected the filter's last option", () => {
  const toggleCodes = (...codes: string[]) =>
    codes.reduce((filters, code) => toggleStoreFilter(filters, 'type', { code }), {});
  // The latest choice comes first.
  expect(toggleCodes('c1', 'c2')).toEqual({ type: [{ code: 'c2' }, { code: 'c1' }] });
  // `toStrictEqual` is needed here, because `toEqual` ignores undefined properties and would also
  // accept `{}`.
  expect(toggleCodes('c1', 'c1')).toStrictEqual({ type: undefined });
});
