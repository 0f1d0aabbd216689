import { useRequest } from '@/components/hooks/request';
import { hasMarkup, stripHtmlAsync } from '@/helpers/plain-text';

/**
 * Returns the texts without HTML tags. Texts that contain tags are empty until the HTML parser has loaded.
 */
export function usePlainTexts(htmlTexts: readonly (string | null | undefined)[]) {
  const texts = htmlTexts.map((text) => text ?? '');
  const { data } = useRequest(() => Promise.all(texts.map((text) => stripHtmlAsync(text))), {
    query: texts,
    enabled: texts.some(hasMarkup),
  });
  return data ?? texts.map((text) => (hasMarkup(text) ? '' : text));
}
