import { type KeyboardEvent, useRef } from 'react';
import type { ViewInstance } from 'react-native';

const PAUSE = 700;

/** Keyboard handlers for the view around a list of options: arrows, Home, End and type-ahead. */
export function useOptionKeys(): object {
  const typed = useRef({ text: '', at: 0 });

  const onKeyDown = (event: KeyboardEvent<HTMLElement>) => {
    if (event.ctrlKey || event.metaKey || event.altKey) return;
    const options = [...event.currentTarget.querySelectorAll<HTMLElement>('[role=radio]')].filter(
      (option) => option.getAttribute('aria-disabled') !== 'true',
    );
    const current = options.indexOf(document.activeElement as HTMLElement);
    const next = () => {
      switch (event.key) {
        case 'ArrowDown':
          return options[current + 1];
        case 'ArrowUp':
          return options[current < 0 ? options.length - 1 : current - 1];
        case 'Home':
          return options[0];
        case 'End':
          return options.at(-1);
      }
      if (event.key.length > 1 || event.key === ' ') return;
      const goesOn = event.timeStamp - typed.current.at < PAUSE;
      const text = (goesOn ? typed.current.text : '') + event.key.toLowerCase();
      typed.current = { text, at: event.timeStamp };
      // The same letter again leads to the next name that begins with it.
      const from = text.length === 1 ? current + 1 : Math.max(current, 0);
      return [...options.slice(from), ...options.slice(0, from)].find((option) =>
        option.textContent?.trim().toLowerCase().startsWith(text),
      );
    };
    const option = next();
    if (!option && !event.key.startsWith('Arrow')) return;
    event.preventDefault();
    option?.focus();
  };
  // Before the options get the event: by itself a radio button also chooses what an arrow key leads to.
  return { onKeyDownCapture: onKeyDown };
}

/** Without `preventScroll` the browser would also scroll the sheet, which is still sliding in. */
export function focusOption(option: ViewInstance | null) {
  (option as unknown as HTMLElement | null)?.focus({ preventScroll: true });
}
