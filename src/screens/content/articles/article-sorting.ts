import { createThemeConfigReader } from '@/core/settings';
import { getSortByList } from '@/helpers/sorting';

const NEWEST_FIRST = 'publish_start_date_desc';
const getThemeOption = createThemeConfigReader('screens.articles');

export const getSortOptions = () =>
  getSortByList([NEWEST_FIRST, 'publish_start_date_asc'], getThemeOption('sortByOptions', {}));

/** Returns the initial sort order, or `undefined` if the theme has disabled all sort options. */
export function getDefaultSort(
  options = getSortOptions(),
  // The fallback "/////" means no preference, because it matches no sort option.
  preferredSort: string = getThemeOption('defaultSortByValue', '/////'),
) {
  const option =
    options.find(({ value }) => value === preferredSort) ??
    options.find(({ key }) => key === preferredSort) ??
    options.find((item) => item.default) ??
    options.find(({ value }) => value === NEWEST_FIRST) ??
    options[0];
  return option?.value;
}
