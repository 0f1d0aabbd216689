import { act, screen, waitFor } from '@testing-library/react-native';
import type { ParamsOf } from '@/core/routes';
import { getSortByList } from '@/helpers/sorting';
import { renderScreen } from '@/navigation/render-screen';
import { pressButton, setupTestShop } from '@/navigation/screen-testing';
import { getDefaultSort } from './article-sorting';

const shop = setupTestShop();
const [DESC, ASC] = ['publish_start_date_desc', 'publish_start_date_asc'];

test.each<[string, object, string, string | undefined]>([
  ['shows the newest articles first by default', { publishStartDateAsc: { displaySequence: 1 } }, '', DESC],
  ['finds the preferred sort option by its key', {}, 'publishStartDateAsc', ASC],
  [
    'selects the preferred sort option even if another one is marked as default',
    { publishStartDateDesc: { default: true } },
    ASC,
    ASC,
  ],
  [
    'selects the option marked as default if no sort option is preferred',
    { publishStartDateAsc: { default: true } },
    '',
    ASC,
  ],
  [
    'ignores the preferred sort option if it is disabled',
    { publishStartDateDesc: { enabled: false } },
    DESC,
    ASC,
  ],
  [
    'returns undefined if all sort options are disabled',
    { publishStartDateDesc: { enabled: false }, publishStartDateAsc: { enabled: false } },
    '',
    undefined,
  ],
])('%s', (_title, config, preferred, expected) => {
  expect(getDefaultSort(getSortByList([DESC, ASC], config as never), preferred)).toBe(expected);
});

test('keeps the filter button visible if no article matches the filter', async () => {
  const { navigator } = await renderScreen('ArticlesHome');
  await pressButton('FILTERS');
  const { onApply } = navigator.navigate.mock.calls[0]![1] as ParamsOf<'ArticleFilterModal'>;
  const selectTag = (tag: string) => act(() => onApply?.({ tags: { name: tag, code: tag } }));

  selectTag('nothing');
  await screen.findByText(/^No news for #nothing yet/);
  expect(screen.getByRole('button', { name: 'FILTERS' })).toBeOnTheScreen();
  selectTag('light & dark');
  await waitFor(() => expect(screen.getAllByRole('link').length).toBeGreaterThan(0));
});

test('shows an error and a retry button if the articles cannot be loaded', async () => {
  shop.setSettings({ 'theme.mobile.config': { articlesViewMode: 'list' } });
  await shop.setRules({ path: 'articles', status: 500, message: 'Out of order', times: 1 });
  await renderScreen('ArticlesHome');
  await screen.findByText('Out of order');
  await pressButton(/retry|try again/i);
  await screen.findAllByText(/^\d{4}-\d\d-\d\d$/);
});
