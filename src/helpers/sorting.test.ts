import { SystemSettingService } from '@/core/settings';
import { getDefaultSortOption, getSortByList } from './sorting';

test('the theme orders and switches the ways to sort', () => {
  const keys = ['created_at_desc', 'end_at_asc', 'points', 'name'];
  const option = { enabled: true, default: false };
  expect(getSortByList(['created_at_desc'])).toEqual([
    { ...option, key: 'createdAtDesc', value: 'created_at_desc' },
  ]);
  expect(
    getSortByList(keys, {
      points: { displaySequence: 2 },
      name: { displaySequence: 1, default: true },
      endAtAsc: { enabled: false },
    }),
  ).toMatchObject([{ key: 'name', default: true }, { key: 'points' }, { key: 'createdAtDesc' }]);
});

test('a product list begins with the sort asked for, else with the shop’s own', () => {
  const [newest, cheapest] = [{ query: { sortBy: 'new' } }, { query: { sortBy: 'price' }, default: true }];
  const settings = (value: object[]) =>
    SystemSettingService.register({ systemSettings: [{ name: 'product.available_sorting.mobile', value }] });
  expect(getDefaultSortOption('new')).toBeUndefined();
  settings([newest, cheapest]);
  expect([getDefaultSortOption('new'), getDefaultSortOption('other')]).toEqual([newest, cheapest]);
  settings([newest]);
  expect(getDefaultSortOption('other')).toBeUndefined();
});
