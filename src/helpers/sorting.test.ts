import { SystemSettingService } from '@/core/settings';
import { getDefaultSortOption, getSortByList } from './sorting';

test('returns the enabled sort options in the order that the theme defines', () => {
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

test("returns the shop's default sort option if the requested option does not exist", () => {
  const [newest, cheapest] = [{ query: { sortBy: 'new' } }, { query: { sortBy: 'price' }, default: true }];
  const registerSortOptions = (value: object[]) =>
    SystemSettingService.register({ systemSettings: [{ name: 'product.available_sorting.mobile', value }] });
  expect(getDefaultSortOption('new')).toBeUndefined();
  registerSortOptions([newest, cheapest]);
  expect([getDefaultSortOption('new'), getDefaultSortOption('other')]).toEqual([newest, cheapest]);
  registerSortOptions([newest]);
  expect(getDefaultSortOption('other')).toBeUndefined();
});
