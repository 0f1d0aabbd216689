import { t } from '@/core/locale';
import { getCharacterCounts } from '@/helpers/utils';
import type { NoteLimits } from './types';

/** Adds default values for missing limits. By default, a non-English character counts as two characters. */
export const addDefaultLimits = (limits: NoteLimits) => ({
  ...limits,
  minCharacters: limits.minCharacters ?? 0,
  englishCharacterLength: limits.englishCharacterLength ?? 1,
  nonEnglishCharacterLength: limits.nonEnglishCharacterLength ?? 2,
});

const exceedsLimit = (count: number, limit?: number | null): limit is number => count > (limit ?? Infinity);

/** Returns the error message for the first violated limit, or `undefined` if the customer's note is valid. */
export function getNoteError(text: string | null | undefined, limits: NoteLimits): string | undefined {
  const { maxNoOfLines, maxNonEnglishCharacters, maxCharacters, minCharacters, ...weights } =
    addDefaultLimits(limits);
  const counts = getCharacterCounts(text ?? '', {
    asciiCharLength: weights.englishCharacterLength,
    nonAsciiCharLength: weights.nonEnglishCharacterLength,
  });
  const keyPrefix = 'screens.productDetail.addons.remarks';
  if (exceedsLimit(counts.numberOfLines, maxNoOfLines))
    return t(`${keyPrefix}.maxNoOfLines`, { num: maxNoOfLines });
  if (exceedsLimit(counts.numberOfNonAsciiChars, maxNonEnglishCharacters)) {
    return t(`${keyPrefix}.maxNonEnglishCharacters`, { num: maxNonEnglishCharacters });
  }
  if (exceedsLimit(counts.numberOfChars, maxCharacters))
    return t(`${keyPrefix}.maxCharacters`, { num: maxCharacters });
  if (counts.numberOfChars < minCharacters) return t(`${keyPrefix}.minCharacters`, { count: minCharacters });
}
