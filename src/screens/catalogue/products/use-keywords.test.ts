import { act, renderHook } from '@testing-library/react-native';
import { useKeywords } from './use-keywords';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function open(given?: string) {
  const { result } = renderHook(() => useKeywords(given));
  const type = (text: string) => act(() => result.current.onChange(text));
  const pause = (milliseconds = 500) => act(() => jest.advanceTimersByTime(milliseconds));
  const seen = () => [result.current.searched, result.current.isSearched];
  return { result, type, pause, seen };
}

test('a word is searched for when the typing pauses, one character only by the search key', () => {
  const { result, type, pause, seen } = open();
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

test('the search key does not search again when the pause is over', () => {
  const { result, type, pause, seen } = open();
  type('wool');
  act(() => result.current.onSubmit());
  type('wo');
  act(() => result.current.onClear());
  pause();
  expect([...seen(), result.current.text]).toEqual(['', false, '']);
});

test.each(['  ', ''])('"%s" starts no search and clears the previous one', (blank) => {
  const { result, type, pause, seen } = open('wool');
  expect(seen()).toEqual(['wool', true]);
  type(blank);
  expect(seen()).toEqual(['', false]);
  act(() => result.current.onSubmit());
  pause();
  expect(seen()).toEqual(['', false]);
});

test('Chinese words of two characters are enough', () => {
  const { type, pause, seen } = open();
  type('毛衣');
  pause();
  expect(seen()).toEqual(['毛衣', true]);
});

test('other words from a link take the place of those in the field', () => {
  const { result, rerender } = renderHook((given: string) => useKeywords(given), { initialProps: 'wool' });
  act(() => result.current.onChange('wool s'));
  rerender('wool');
  expect(result.current.text).toBe('wool s');
  rerender('silk');
  expect([result.current.text, result.current.searched]).toEqual(['silk', 'silk']);
});
