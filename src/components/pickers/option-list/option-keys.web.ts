import { type KeyboardEvent, useRef } from 'react';
import type { ViewInstance } from 'react-native';

const TYPE_AHEAD_TIMEOUT = 700;

/**
 * Returns the keyboard handlers for a view that contains options. They support arrow keys, Home, End and
 * type-ahead.
 */
export function useOptionKeyHandlers(): object {
  const typeAheadRef = useRef({ text: '', time: 0 });

  const onKeyDown = (event: KeyboardEvent<HTMLElement>) => {
    if (event.ctrlKey || event.metaKey || event.altKey) return;
    const options = [...event.currentTarget.querySelectorAll<HTMLElement>('[role=radio]')].filter(
      (option) => option.getAttribute('aria-disabled') !== 'true',
    );
    const focusedIndex = options.indexOf(document.activeElement as HTMLElement);
    const findOptionToFocus = () => {
      switch (event.key) {
        case 'ArrowDown':
          return options[focusedIndex + 1];
        case 'ArrowUp':
          return options[focusedIndex < 0 ? options.length - 1 : focusedIndex - 1];
        case 'Home':
          return options[0];
        case 'End':
          return options.at(-1);
      }
      if (event.key.length > 1 || event.key === ' ') return;
      const isSameSearch = event.timeStamp - typeAheadRef.current.time < TYPE_AHEAD_TIMEOUT;
      const searchText = (isSameSearch ? typeAheadRef.current.text : '') + event.key.toLowerCase();
      typeAheadRef.current = { text: searchText, time: event.timeStamp };
      // Start a new search after the focused option, so that typing the same letter again moves to the next
      // match.
      const startIndex = searchText.length === 1 ? focusedIndex + 1 : Math.max(focusedIndex, 0);
      return [...options.slice(startIndex), ...options.slice(0, startIndex)].find((option) =>
        option.textContent?.trim().toLowerCase().startsWith(searchText),
      );
    };
    const optionToFocus = findOptionToFocus();
    if (!optionToFocus && !event.key.startsWith('Arrow')) return;
    event.preventDefault();
    optionToFocus?.focus();
  };
  // Handle keys in the capture phase, before the radio buttons do. Otherwise, arrow keys would select every
  // option that they focus.
  return { onKeyDownCapture: onKeyDown };
}

/** Focuses an option. Without `preventScroll`, the browser would scroll the sheet while it slides in. */
export function focusOption(option: ViewInstance | null) {
  (option as unknown as HTMLElement | null)?.focus({ preventScroll: true });
}
