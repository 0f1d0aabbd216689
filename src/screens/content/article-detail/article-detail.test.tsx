/*
 * Renders the article screen through its route against the test shop, and checks the web page's
 * HTML, the empty screen and the handling of a failed request. The alert and web view fakes record
 * what the screen hands to the platform.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { renderScreen } from '@/navigation/render-screen';
import { setupTestShop } from '@/navigation/screen-testing';
import { alertFake } from '@/platform/alert/fake';
import { webViewFake } from '@/platform/web-view/fake';

const shop = setupTestShop();
// The fakes keep their records between tests, so a leftover alert would break the expectation of
// an empty list.
afterEach(() => {
  alertFake.reset();
  webViewFake.reset();
});
/**
 * Has neither `content` nor `canonicalHref`, so it is drawn with native text and leaves sharing
 * disabled.
 */
const listedArticle = { id: 9999, title: 'From the list' };

test("escapes the article title in the web view's HTML", async () => {
  await shop.send('PUT /dev/records/articles/1', { body: { title: 'Wool <b>& clay' } });
  const { getParams } = await renderScreen('ArticleDetail', { articleId: 1 });
  await waitFor(() => expect(getParams()).toMatchObject({ id: 1, enableShareButton: true }));
  expect(webViewFake.page?.source).toMatchObject({
    html: expect.stringContaining('>Wool &lt;b&gt;&amp; clay</h1>'),
  });
});

test('shows an empty screen without an alert if the article does not exist', async () => {
  await renderScreen('ArticleDetail', { id: 9999 });
  await screen.findByText(/find this article/);
  expect(alertFake.alerts).toEqual([]);
});

test('falls back to the article from the list if the request fails', async () => {
  await shop.setRules({ path: 'articles/*', status: 500, message: 'Out of order' });
  const { getParams } = await renderScreen('ArticleDetail', { article: listedArticle });
  await screen.findByRole('heading', { name: 'From the list' });
  // Lets pending effects finish, so that a second alert would be caught too.
  await act(async () => {});
  expect(alertFake.alerts.map(({ message }) => message)).toEqual(['Out of order']);
  expect(getParams().enableShareButton).toBe(false);

  // The failure rule still applies here, but without a fallback the message appears on the screen
  // itself.
  await renderScreen('ArticleDetail', { id: 1 });
  await screen.findByText('Out of order');
});
