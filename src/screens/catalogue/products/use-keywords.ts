import { useCallback, useEffect, useRef, useState } from 'react';
import { SystemSettingService } from '@/core/settings';

const DEBOUNCE_DELAY_MS = 500;

const countCharacters = (text: string) => [...text].length;
const getMinCharacters = () => SystemSettingService.get('search.wildcard.min_character', 1);

export interface Keywords {
  /** The text in the search field. */
  text: string;
  /** The keywords of the current search, or an empty string if there is no search. */
  query: string;
  /** Whether the current text has already been searched for. */
  isTextSearched: boolean;
  onChange: (text: string) => void;
  onSubmit: () => void;
  onClear: () => void;
}

/**
 * Manages the text of a search field. Starts a search when the customer pauses typing or submits the text. If
 * the text is very short, the customer has to submit it. Blank text clears the search.
 */
export function useKeywords(routeKeywords = ''): Keywords {
  const [text, setText] = useState(routeKeywords);
  const [query, setQuery] = useState(routeKeywords.trim());
  const [isTextSearched, setTextSearched] = useState(Boolean(routeKeywords.trim()));
  const [lastRouteKeywords, setLastRouteKeywords] = useState(routeKeywords);
  // Update the search if a link changes the keywords while the screen is open.
  if (routeKeywords !== lastRouteKeywords) {
    setLastRouteKeywords(routeKeywords);
    if (routeKeywords.trim() !== query) {
      setText(routeKeywords);
      setQuery(routeKeywords.trim());
      setTextSearched(Boolean(routeKeywords.trim()));
    }
  }
  const timerRef = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timerRef.current), []);

  const search = useCallback((keywords: string) => {
    clearTimeout(timerRef.current);
    setQuery(keywords);
    setTextSearched(keywords !== '');
  }, []);

  const onChange = useCallback(
    (newText: string) => {
      const keywords = newText.trim();
      setText(newText);
      if (!keywords) return search('');
      setTextSearched(false);
      clearTimeout(timerRef.current);
      if (countCharacters(keywords) > getMinCharacters())
        timerRef.current = setTimeout(() => search(keywords), DEBOUNCE_DELAY_MS);
    },
    [search],
  );
  return {
    text,
    query,
    isTextSearched,
    onChange,
    onSubmit: () => search(text.trim()),
    onClear: useCallback(() => onChange(''), [onChange]),
  };
}
