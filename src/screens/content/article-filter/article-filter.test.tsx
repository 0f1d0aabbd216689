/*
 * Walks through one visit to the filter modal: applying the preset filter untouched, switching to
 * a tag, then clearing it. Each step ends with the footer button, and the last expectation
 * compares all the applied filters in order.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ParamsOf } from '@/core/routes';
import { renderInRoute } from '@/navigation/render-screen';
import { pressButton, setupTestShop } from '@/navigation/screen-testing';
import { ArticleFilterHomeScreen, ArticleFilterScreen } from '.';

setupTestShop();

test('preselects the active filter, and clears the selected category when a tag is selected', async () => {
  const onApply = jest.fn();
  const filters = { categories: { code: 'making', name: 'How it is made' } };
  const { getParams } = renderInRoute(
    <ArticleFilterScreen>
      <ArticleFilterHomeScreen />
    </ArticleFilterScreen>,
    'ArticleFilterModal',
    { filters, onApply },
  );
  // Press the button before the categories and tags have loaded. This must keep the active filter.
  fireEvent.press(screen.getByRole('button', { name: 'VIEW ARTICLES' }));
  // The row's label ends with the article count, which the pattern accepts as any number.
  expect(await screen.findByRole('radio', { name: /^How it is made \(\d+\)$/ })).toBeChecked();

  fireEvent.press(screen.getByRole('radio', { name: '#tea' }));
  // Counts the checked radios of both sections, so a category that stayed selected would make it
  // two.
  expect(screen.getAllByRole('radio', { checked: true })).toHaveLength(1);
  await pressButton('VIEW ARTICLES');

  const getHeaderParams = () => getParams() as ParamsOf<'FiltersHome'>;
  // `onClear` exists in the params only while something is selected, which is why it must be gone
  // afterwards.
  act(() => getHeaderParams().onClear?.());
  expect(getHeaderParams().onClear).toBeUndefined();
  await pressButton('VIEW ARTICLES');
  expect(onApply.mock.calls).toEqual([[filters], [{ tags: { code: 'tea', name: 'tea' } }], [{}]]);
});
