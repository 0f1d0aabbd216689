import { act, renderHook } from '@testing-library/react-native';
import { useKeywords } from './use-keywords';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function renderKeywords(initialKeywords?: string) {
  const { result } = renderHook(() => useKeywords(initialKeywords));
  const type = (text: string) => act(() => result.current.onChange(text));
  const pause = (milliseconds = 500) => act(() => jest.advanceTimersByTime(milliseconds));
  const seen = () => [result.current.query, result.current.isTextSearched];
  return { result, type, pause, seen };
}

test('searches when the typing pauses, but needs the search key for a single character', () => {
  const { result, type, pause, seen } = renderKeywords();
  expect(seen()).toEqual(['', false]);
  type('w');
  pause();
  expect(seen()).toEqual(['', false]);
  act(() => result.current.onSubmit());
  expect(seen()).toEqual(['w', true]);

  type('wo');
  pause(400);
  type('woo ');
  pause(400);
  expect(seen()).toEqual(['w', false]);
  pause(100);
  expect([...seen(), result.current.text]).toEqual(['woo', true, 'woo ']);
});

test('cancels a pending search when the field is cleared', () => {
  const { result, type, pause, seen } = renderKeywords();
  type('wool');
  act(() => result.current.onSubmit());
  type('wo');
  act(() => result.current.onClear());
  pause();
  expect([...seen(), result.current.text]).toEqual(['', false, '']);
});

test.each(['  ', ''])('starts no search for "%s", and clears the previous one', (blank) => {
  const { result, type, pause, seen } = renderKeywords('wool');
  expect(seen()).toEqual(['wool', true]);
  type(blank);
  expect(seen()).toEqual(['', false]);
  act(() => result.current.onSubmit());
  pause();
  expect(seen()).toEqual(['', false]);
});

test('searches for Chinese keywords of only two characters', () => {
  const { type, pause, seen } = renderKeywords();
  type('毛衣');
  pause();
  expect(seen()).toEqual(['毛衣', true]);
});

test('replaces the text in the search field if a link changes the keywords', () => {
  const { result, rerender } = renderHook((keywords: string) => useKeywords(keywords), {
    initialProps: 'wool',
  });
  act(() => result.current.onChange('wool s'));
  rerender('wool');
  expect(result.current.text).toBe('wool s');
  rerender('silk');
  expect([result.current.text, result.current.query]).toEqual(['silk', 'silk']);
});
