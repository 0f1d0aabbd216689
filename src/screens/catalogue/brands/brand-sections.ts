import type { Brand } from '@/core/records';
import { convertItemsToSectionList, type Section } from '@/helpers/lists';
import { isAscii } from '@/helpers/validation';

/**
 * Returns the title of a brand's section: the initial, or "#" if the name starts with a digit, a space or a
 * non-Latin character.
 */
export function getSectionTitle({ name }: Brand): string {
  const firstCharacter = name?.charAt(0) ?? '';
  const isNumeric = !Number.isNaN(Number(firstCharacter));
  return isAscii(firstCharacter) && !isNumeric ? firstCharacter.toUpperCase() : '#';
}

/** Groups brands by initial, in the order sent by the server. Omits brands without a name. */
export const getBrandSections = (brands: readonly Brand[]): Section<Brand>[] =>
  convertItemsToSectionList({ items: brands, sectionTitle: getSectionTitle }).map((section) => ({
    ...section,
    data: section.data.filter(({ name }) => name),
  }));
