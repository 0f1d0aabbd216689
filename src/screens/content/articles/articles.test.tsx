import { act, screen, waitFor } from '@testing-library/react-native';
import type { ParamsOf } from '@/core/routes';
import { getSortByList } from '@/helpers/sorting';
import { renderScreen } from '@/navigation/render-screen';
import { pressButton, setupTestShop } from '@/navigation/screen-testing';
import { getDefaultSort } from './article-sorting';

const shop = setupTestShop();
const [DESC, ASC] = ['publish_start_date_desc', 'publish_start_date_asc'];

test.each<[string, object, string, string | undefined]>([
  ['starts with the newest articles', { publishStartDateAsc: { displaySequence: 1 } }, '', DESC],
  ['accepts the key of the preferred option', {}, 'publishStartDateAsc', ASC],
  ['ranks the preferred option above the default one', { publishStartDateDesc: { default: true } }, ASC, ASC],
  ['uses the default option if none is preferred', { publishStartDateAsc: { default: true } }, '', ASC],
  ['skips a disabled option', { publishStartDateDesc: { enabled: false } }, DESC, ASC],
  [
    'returns undefined if all options are disabled',
    { publishStartDateDesc: { enabled: false }, publishStartDateAsc: { enabled: false } },
    '',
    undefined,
  ],
])('%s', (_title, config, preferred, expected) => {
  expect(getDefaultSort(getSortByList([DESC, ASC], config as never), preferred)).toBe(expected);
});

test('keeps the filter button if no article matches the filter', async () => {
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
