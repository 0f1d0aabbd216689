/*
 * Runs the keywords hook under fake timers to check when typed text becomes a search. Each test
 * types, submits or clears through the hook's callbacks, moves the clock and then compares the
 * query and whether the text has been searched for. The last test changes the hook's argument
 * instead, as a link would.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useKeywords } from './use-keywords';

beforeEach(() => jest.useFakeTimers());
// Restores the real clock so that fake timers don't leak into other tests.
afterEach(() => jest.useRealTimers());

function renderKeywords(initialKeywords?: string) {
  const { result } = renderHook(() => useKeywords(initialKeywords));
  const type = (text: string) => act(() => result.current.onChange(text));
  // The default equals the hook's debounce delay, so one call is just long enough to fire a
  // pending search.
  const pauseTyping = (milliseconds = 500) => act(() => jest.advanceTimersByTime(milliseconds));
  // Reads `result.current` on each call, because a rerender replaces it and a saved copy would be
  // stale.
  const getSearchState = () => [result.current.query, result.current.isTextSearched];
  return { result, type, pauseTyping, getSearchState };
}

test('searches when the customer pauses typing, unless the text has only one character', () => {
  const { result, type, pauseTyping, getSearchState } = renderKeywords();
  expect(getSearchState()).toEqual(['', false]);
  type('w');
  pauseTyping();
  // One character isn't more than the minimum of 1, so no timer was started. Only the submit below
  // searches for `w`.
  expect(getSearchState()).toEqual(['', false]);
  act(() => result.current.onSubmit());
  expect(getSearchState()).toEqual(['w', true]);

  type('wo');
  pauseTyping(400);
  type('woo ');
  pauseTyping(400);
  // 800 ms have passed in all, but typing `woo ` restarted the timer after 400 ms. The old query
  // `w` stays until the new text is searched for.
  expect(getSearchState()).toEqual(['w', false]);
  pauseTyping(100);
  // The query is trimmed, while the field keeps the trailing space so that the customer can go on
  // typing.
  expect([...getSearchState(), result.current.text]).toEqual(['woo', true, 'woo ']);
});

test('cancels a pending search when the field is cleared', () => {
  const { result, type, pauseTyping, getSearchState } = renderKeywords();
  type('wool');
  act(() => result.current.onSubmit());
  type('wo');
  act(() => result.current.onClear());
  // Would fire the search for `wo` if clearing had left its timer running.
  pauseTyping();
  expect([...getSearchState(), result.current.text]).toEqual(['', false, '']);
});

test.each(['  ', ''])('clears the previous search without starting a new one for the text "%s"', (blank) => {
  const { result, type, pauseTyping, getSearchState } = renderKeywords('wool');
  expect(getSearchState()).toEqual(['wool', true]);
  type(blank);
  expect(getSearchState()).toEqual(['', false]);
  act(() => result.current.onSubmit());
  pauseTyping();
  expect(getSearchState()).toEqual(['', false]);
});

test('searches for Chinese keywords that have only two characters', () => {
  const { type, pauseTyping, getSearchState } = renderKeywords();
  type('毛衣');
  pauseTyping();
  expect(getSearchState()).toEqual(['毛衣', true]);
});

test('replaces the text in the search field when a link changes the keywords', () => {
  const { result, rerender } = renderHook((keywords: string) => useKeywords(keywords), {
    initialProps: 'wool',
  });
  act(() => result.current.onChange('wool s'));
  rerender('wool');
  // The argument is still `wool`, so the rerender must not overwrite what the customer has typed
  // since.
  expect(result.current.text).toBe('wool s');
  rerender('silk');
  expect([result.current.text, result.current.query]).toEqual(['silk', 'silk']);
});
