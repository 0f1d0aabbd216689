import { useCallback, useEffect, useRef, useState } from 'react';
import { SystemSettingService } from '@/core/settings';

const PAUSE = 500;

const characters = (text: string) => [...text].length;
const enough = () => SystemSettingService.get('search.wildcard.min_character', 1);

export interface Keywords {
  /** What stands in the field. */
  text: string;
  /** What is searched for; empty when there is nothing to search for. */
  searched: string;
  /** Whether the text in the field has been searched for, so that "nothing found" is true of it. */
  isSearched: boolean;
  onChange: (text: string) => void;
  onSubmit: () => void;
  onClear: () => void;
}

/**
 * The keywords of a search. It begins by itself when the customer pauses after a word, or at once with the
 * keyboard's search key, which also takes shorter words. Blanks alone are no word.
 */
export function useKeywords(given = ''): Keywords {
  const [text, setText] = useState(given);
  const [searched, setSearched] = useState(given.trim());
  const [isSearched, setIsSearched] = useState(Boolean(given.trim()));
  const [lastGiven, setLastGiven] = useState(given);
  // A link may bring other words while the search is open.
  if (given !== lastGiven) {
    setLastGiven(given);
    if (given.trim() !== searched) {
      setText(given);
      setSearched(given.trim());
      setIsSearched(Boolean(given.trim()));
    }
  }
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const search = useCallback((keywords: string) => {
    clearTimeout(timer.current);
    setSearched(keywords);
    setIsSearched(keywords !== '');
  }, []);

  const onChange = useCallback(
    (next: string) => {
      const keywords = next.trim();
      setText(next);
      if (!keywords) return search('');
      setIsSearched(false);
      clearTimeout(timer.current);
      if (characters(keywords) > enough()) timer.current = setTimeout(() => search(keywords), PAUSE);
    },
    [search],
  );
  return {
    text,
    searched,
    isSearched,
    onChange,
    onSubmit: () => search(text.trim()),
    onClear: useCallback(() => onChange(''), [onChange]),
  };
}
