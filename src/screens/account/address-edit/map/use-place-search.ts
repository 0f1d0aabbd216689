/*
 * Holds the search text, its matching places and the loading flag. Typing clears the old results
 * and starts a delayed search, while submitting searches at once. Both go through the same cancel
 * step, so a newer action replaces the pending timer and request.
 */
import { useEffect, useRef, useState } from 'react';
import { useRequestScope } from '@/api/scope';
import { GoogleMapsService, type MapsResult } from '@/services/address/google-maps-service';

const SEARCH_DEBOUNCE = 700;
/**
 * Applies to typing only; `submit` also searches for a single character.
 */
const MIN_QUERY_LENGTH = 2;

/**
 * Drops results without an address and keeps the first of each address: A, B, A becomes A, B.
 */
const dedupeByAddress = (results: MapsResult[]) =>
  results.filter(
    ({ formattedAddress }, index) =>
      formattedAddress && results.findIndex((other) => other.formattedAddress === formattedAddress) === index,
  );

/** Manages the map's search field and the places that match its text. */
export function usePlaceSearch(region: string) {
  const scope = useRequestScope();
  const [text, setText] = useState('');
  const [results, setResults] = useState<MapsResult[]>([]);
  const [isSearching, setSearching] = useState(false);
  const timerRef = useRef<ReturnType<typeof setTimeout>>(undefined);
  const latestSearchRef = useRef<Promise<unknown>>(undefined);
  useEffect(() => () => clearTimeout(timerRef.current), []);

  function cancel() {
    latestSearchRef.current = undefined;
    clearTimeout(timerRef.current);
    scope.cancel();
    // Needed here, because an overtaken search returns before it resets the flag.
    setSearching(false);
  }

  async function searchPlaces(query: string) {
    cancel();
    if (!query) return;
    setSearching(true);
    const cancelKey = scope.createCancelKey('placeSearch');
    const search = GoogleMapsService.getPlaceSuggestions({ text: query, region, cancelKey }).catch(
      () => null,
    );
    latestSearchRef.current = search;
    const response = await search;
    // A late response must not replace newer results.
    if (search !== latestSearchRef.current) return;
    setSearching(false);
    if (response) setResults(dedupeByAddress(response.results ?? []));
  }

  /** Sets the text of the search field without searching for it. */
  function showText(newText: string) {
    cancel();
    setText(newText);
    setResults([]);
  }

  function changeText(newText: string) {
    showText(newText);
    if (newText.length < MIN_QUERY_LENGTH) return;
    // Shows the loading state during the delay too.
    setSearching(true);
    timerRef.current = setTimeout(() => searchPlaces(newText), SEARCH_DEBOUNCE);
  }

  return { text, results, isSearching, changeText, showText, cancel, submit: () => searchPlaces(text) };
}
