import { useRequest } from '@/components/hooks/request';
import { hasMarkup, stripHtmlAsync } from '@/helpers/plain-text';

/** The texts without their tags. One that has tags is empty until the parser has loaded. */
export function usePlainTexts(given: readonly (string | null | undefined)[]) {
  const texts = given.map((text) => text ?? '');
  const { data } = useRequest(() => Promise.all(texts.map((text) => stripHtmlAsync(text))), {
    query: texts,
    enabled: texts.some(hasMarkup),
  });
  return data ?? texts.map((text) => (hasMarkup(text) ? '' : text));
}
