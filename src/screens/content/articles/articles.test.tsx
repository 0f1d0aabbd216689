import { act, screen, waitFor } from '@testing-library/react-native';
import type { ParamsOf } from '@/core/routes';
import { getSortByList } from '@/helpers/sorting';
import { renderScreen } from '@/navigation/render-screen';
import { pressButton, setupTestShop } from '@/navigation/screen-testing';
import { defaultSort } from './article-sorting';

const shop = setupTestShop();
const [DESC, ASC] = ['publish_start_date_desc', 'publish_start_date_asc'];

test.each<[object, string, string | undefined]>([
  [{ publishStartDateAsc: { displaySequence: 1 } }, '', DESC],
  [{}, 'publishStartDateAsc', ASC],
  [{ publishStartDateDesc: { default: true } }, ASC, ASC],
  [{ publishStartDateAsc: { default: true } }, '', ASC],
  [{ publishStartDateDesc: { enabled: false } }, DESC, ASC],
  [{ publishStartDateDesc: { enabled: false }, publishStartDateAsc: { enabled: false } }, '', undefined],
])('with the options %j and the wish "%s" the list opens by %s', (config, preferred, expected) => {
  expect(defaultSort(getSortByList([DESC, ASC], config as never), preferred)).toBe(expected);
});

test('a tag is sent as it is, and a filter without articles names itself and can be changed', async () => {
  const { navigator } = await renderScreen('ArticlesHome');
  await pressButton('FILTERS');
  const { onApply } = navigator.navigate.mock.calls[0]![1] as ParamsOf<'ArticleFilterModal'>;
  const choose = (tag: string) => act(() => onApply?.({ tags: { name: tag, code: tag } }));

  choose('nothing');
  await screen.findByText(/^No news for #nothing yet/);
  expect(screen.getByRole('button', { name: 'FILTERS' })).toBeOnTheScreen();
  choose('light & dark');
  await waitFor(() => expect(screen.getAllByRole('link').length).toBeGreaterThan(0));
});

test('a failed load is no empty list, and the list layout writes its own dates', async () => {
  shop.setSettings({ 'theme.mobile.config': { articlesViewMode: 'list' } });
  await shop.setRules({ path: 'articles', status: 500, message: 'Out of order', times: 1 });
  await renderScreen('ArticlesHome');
  await screen.findByText('Out of order');
  await pressButton(/retry|try again/i);
  await screen.findAllByText(/^\d{4}-\d\d-\d\d$/);
});
