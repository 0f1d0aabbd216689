import { useEffect, useRef, useState } from 'react';
import { useRequestScope } from '@/api/scope';
import { GoogleMapsService, type MapsResult } from '@/services/address/google-maps-service';

const DEBOUNCE = 700;
const MIN_LENGTH = 2;

const withoutRepeats = (results: MapsResult[]) =>
  results.filter(
    ({ formattedAddress }, index) =>
      formattedAddress && results.findIndex((other) => other.formattedAddress === formattedAddress) === index,
  );

/** The text of the map's search field and the places that it finds. */
export function usePlaceSearch(region: string) {
  const scope = useRequestScope();
  const [text, setText] = useState('');
  const [results, setResults] = useState<MapsResult[]>([]);
  const [inProgress, setInProgress] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const runs = useRef(0);
  useEffect(() => () => clearTimeout(timer.current), []);

  function stop() {
    runs.current += 1;
    clearTimeout(timer.current);
    scope.cancel();
    setInProgress(false);
  }

  async function search(wanted: string) {
    stop();
    if (!wanted) return;
    const own = runs.current;
    setInProgress(true);
    const cancelKey = scope.createCancelKey('placeSearch');
    const reply = await GoogleMapsService.getPlaceSuggestions({ text: wanted, region, cancelKey }).catch(
      () => null,
    );
    if (own !== runs.current) return;
    setInProgress(false);
    if (reply) setResults(withoutRepeats(reply.results ?? []));
  }

  /** Sets the text without searching for it. */
  function show(next: string) {
    stop();
    setText(next);
    setResults([]);
  }

  function type(next: string) {
    show(next);
    if (next.length < MIN_LENGTH) return;
    setInProgress(true);
    timer.current = setTimeout(() => search(next), DEBOUNCE);
  }

  return { text, results, inProgress, type, show, stop, submit: () => search(text) };
}
