import { t } from '@/core/locale';
import { getCharacterCounts } from '@/helpers/utils';
import type { RemarkLimits } from './types';

/** Fills in the defaults for the minimum length and for how much each character counts. */
export const addDefaultLimits = (limits: RemarkLimits) => ({
  ...limits,
  minCharacters: limits.minCharacters ?? 0,
  englishCharacterLength: limits.englishCharacterLength ?? 1,
  nonEnglishCharacterLength: limits.nonEnglishCharacterLength ?? 2,
});

const exceeds = (count: number, limit?: number | null): limit is number => count > (limit ?? Infinity);

/** Returns the error message for the first violated limit, or undefined if the remark is valid. */
export function getRemarkError(text: string | null | undefined, limits: RemarkLimits): string | undefined {
  const { maxNoOfLines, maxNonEnglishCharacters, maxCharacters, minCharacters, ...weights } =
    addDefaultLimits(limits);
  const counts = getCharacterCounts(text ?? '', {
    asciiCharLength: weights.englishCharacterLength,
    nonAsciiCharLength: weights.nonEnglishCharacterLength,
  });
  const keyPrefix = 'screens.productDetail.addons.remarks';
  if (exceeds(counts.numberOfLines, maxNoOfLines))
    return t(`${keyPrefix}.maxNoOfLines`, { num: maxNoOfLines });
  if (exceeds(counts.numberOfNonAsciiChars, maxNonEnglishCharacters)) {
    return t(`${keyPrefix}.maxNonEnglishCharacters`, { num: maxNonEnglishCharacters });
  }
  if (exceeds(counts.numberOfChars, maxCharacters))
    return t(`${keyPrefix}.maxCharacters`, { num: maxCharacters });
  if (counts.numberOfChars < minCharacters) return t(`${keyPrefix}.minCharacters`, { count: minCharacters });
}
