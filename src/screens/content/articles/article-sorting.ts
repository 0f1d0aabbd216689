import { createThemeConfigReader } from '@/core/settings';
import { getSortByList } from '@/helpers/sorting';

const NEWEST_FIRST = 'publish_start_date_desc';
const config = createThemeConfigReader('screens.articles');

export const sortOptions = () =>
  getSortByList([NEWEST_FIRST, 'publish_start_date_asc'], config('sortByOptions', {}));

/** The sort that the list opens with; none when the theme has switched all options off. */
export function defaultSort(
  options = sortOptions(),
  preferred: string = config('defaultSortByValue', '/////'),
) {
  const option =
    options.find(({ value }) => value === preferred) ??
    options.find(({ key }) => key === preferred) ??
    options.find((one) => one.default) ??
    options.find(({ value }) => value === NEWEST_FIRST) ??
    options[0];
  return option?.value;
}
