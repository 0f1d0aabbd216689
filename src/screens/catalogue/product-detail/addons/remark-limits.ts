import { t } from '@/core/locale';
import { getCharacterCounts } from '@/helpers/utils';
import type { RemarkLimits } from './types';

/** Fills in the default minimum and character weights. */
export const withDefaults = (limits: RemarkLimits) => ({
  ...limits,
  minCharacters: limits.minCharacters ?? 0,
  englishCharacterLength: limits.englishCharacterLength ?? 1,
  nonEnglishCharacterLength: limits.nonEnglishCharacterLength ?? 2,
});

const exceeds = (count: number, limit?: number | null): limit is number => count > (limit ?? Infinity);

/** The message for the first limit that a remark breaks; undefined when it keeps them all. */
export function remarkError(text: string | null | undefined, given: RemarkLimits): string | undefined {
  const { maxNoOfLines, maxNonEnglishCharacters, maxCharacters, minCharacters, ...weights } =
    withDefaults(given);
  const counts = getCharacterCounts(text ?? '', {
    asciiCharLength: weights.englishCharacterLength,
    nonAsciiCharLength: weights.nonEnglishCharacterLength,
  });
  const key = 'screens.productDetail.addons.remarks';
  if (exceeds(counts.numberOfLines, maxNoOfLines)) return t(`${key}.maxNoOfLines`, { num: maxNoOfLines });
  if (exceeds(counts.numberOfNonAsciiChars, maxNonEnglishCharacters)) {
    return t(`${key}.maxNonEnglishCharacters`, { num: maxNonEnglishCharacters });
  }
  if (exceeds(counts.numberOfChars, maxCharacters)) return t(`${key}.maxCharacters`, { num: maxCharacters });
  if (counts.numberOfChars < minCharacters) return t(`${key}.minCharacters`, { count: minCharacters });
}
