import { createThemeConfigReader } from '@/core/settings';
import { getSortByList } from '@/helpers/sorting';

const NEWEST_FIRST = 'publish_start_date_desc';
const getThemeOption = createThemeConfigReader('screens.articles');

export const getSortOptions = () =>
  getSortByList([NEWEST_FIRST, 'publish_start_date_asc'], getThemeOption('sortByOptions', {}));

/** Returns the initial sort order, or `undefined` if the theme has disabled all options. */
export function getDefaultSort(
  options = getSortOptions(),
  preferred: string = getThemeOption('defaultSortByValue', '/////'),
) {
  const option =
    options.find(({ value }) => value === preferred) ??
    options.find(({ key }) => key === preferred) ??
    options.find((item) => item.default) ??
    options.find(({ value }) => value === NEWEST_FIRST) ??
    options[0];
  return option?.value;
}
