import { useCallback, useEffect, useRef, useState } from 'react';
import { SystemSettingService } from '@/core/settings';

const PAUSE = 500;

const characters = (text: string) => [...text].length;
const enough = () => SystemSettingService.get('search.wildcard.min_character', 1);

export interface Keywords {
  /** The text in the search field. */
  text: string;
  /** The keywords of the current search; empty when there is none. */
  searched: string;
  /** False while the field holds text that has not been searched for yet. */
  isSearched: boolean;
  onChange: (text: string) => void;
  onSubmit: () => void;
  onClear: () => void;
}

/**
 * The keywords of a search. A search starts when the customer pauses typing, or at once with the
 * keyboard's search key, which has no minimum length. White space alone starts none.
 */
export function useKeywords(given = ''): Keywords {
  const [text, setText] = useState(given);
  const [searched, setSearched] = useState(given.trim());
  const [isSearched, setIsSearched] = useState(Boolean(given.trim()));
  const [lastGiven, setLastGiven] = useState(given);
  // A link can change the keywords while the search is open.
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
