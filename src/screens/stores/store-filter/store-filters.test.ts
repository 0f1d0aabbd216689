import type { MetaDefinition } from '@/core/records';
import { stateStore } from '@/core/store';
import { fetchSystemSettingsAction } from '@/services/actions';
import { storeFilterCategories, toggleStoreFilter } from './store-filters';

const define = (fieldKey: string, more: Partial<MetaDefinition> = {}): MetaDefinition => ({
  id: 1,
  metaModelName: 'store',
  fieldType: 'enum',
  fieldKey,
  fieldName: fieldKey,
  metaDefinitionValueListItems: [
    { name: 'One', value: 'one', enabled: true },
    { name: 'Two', value: 'two', enabled: false },
  ],
  ...more,
});

test('enumerated store fields become rows whose filter types follow the theme', () => {
  const metaQuerySuffix = {
    cuisine: 'existAny',
    districtKowloon: '_null',
    brand: 'gt',
    default: '-not-exist-all',
  };
  const value = {
    screens: { storeLocator: { filter: { metaQuerySuffix, supportedFiltersAppend: ['view'] } } },
  };
  stateStore.dispatch(
    fetchSystemSettingsAction({ systemSettings: [{ name: 'theme.mobile.config', value }] as never }),
  );
  const rows = storeFilterCategories(
    [
      ...['view', 'cuisine', 'district_kowloon', 'brand', 'size'].map((key) => define(key)),
      define('amenities', { fieldType: 'string' }),
      define('district', { metaModelName: 'user' }),
    ],
    [{ id: 1, meta: { brand: 'one', brandLogo: 'logo' } }],
  );
  expect(rows.map(({ name, filterType }) => [name, filterType])).toEqual([
    ['view', 'metaViewNotExistAll'],
    ['Cuisine', 'metaCuisineExistAny'],
    ['district_kowloon', 'metaDistrictKowloonNull'],
    ['Brand', 'metaBrandNotExistAll'],
  ]);
  expect(rows[0]?.data).toEqual([{ name: 'One', code: 'one', brandLogo: 'logo' }]);
});

test('the newest value comes first, and a type keeps its key without values', () => {
  const toggled = (...codes: string[]) =>
    codes.reduce((filters, code) => toggleStoreFilter(filters, 'type', { code }), {});
  expect(toggled('c1', 'c2')).toEqual({ type: [{ code: 'c2' }, { code: 'c1' }] });
  expect(toggled('c1', 'c1')).toStrictEqual({ type: undefined });
});
