import { act, screen, waitFor } from '@testing-library/react-native';
import { renderScreen } from '@/navigation/render-screen';
import { setupTestShop } from '@/navigation/screen-testing';
import { alertFake } from '@/platform/alert/fake';
import { webViewFake } from '@/platform/web-view/fake';

const shop = setupTestShop();
afterEach(() => {
  alertFake.reset();
  webViewFake.reset();
});
const listed = { id: 9999, title: 'From the list' };

test('a title with markup stays text in the web page', async () => {
  await shop.send('PUT /dev/records/articles/1', { body: { title: 'Wool <b>& clay' } });
  const { getParams } = await renderScreen('ArticleDetail', { articleId: 1 });
  await waitFor(() => expect(getParams()).toMatchObject({ id: 1, enableShareButton: true }));
  expect(webViewFake.page?.source).toMatchObject({
    html: expect.stringContaining('>Wool &lt;b&gt;&amp; clay</h1>'),
  });
});

test('an article that is gone is said to be so without an alert', async () => {
  await renderScreen('ArticleDetail', { id: 9999 });
  await screen.findByText(/find this article/);
  expect(alertFake.shown).toEqual([]);
});

test("after another failure the list's copy is shown with an alert, and without one a retry", async () => {
  await shop.setRules({ path: 'articles/*', status: 500, message: 'Out of order' });
  const { getParams } = await renderScreen('ArticleDetail', { article: listed });
  await screen.findByRole('heading', { name: 'From the list' });
  await act(async () => {});
  expect(alertFake.shown.map(({ message }) => message)).toEqual(['Out of order']);
  expect(getParams().enableShareButton).toBe(false);

  await renderScreen('ArticleDetail', { id: 1 });
  await screen.findByText('Out of order');
});
