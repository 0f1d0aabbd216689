import type { Brand } from '@/core/records';
import { convertItemsToSectionList, type Section } from '@/helpers/lists';
import { isAscii } from '@/helpers/validation';

/**
 * Returns a brand's initial. Accented letters and symbols have their own sections. Digits, spaces and other
 * scripts are listed under "#".
 */
export function getSectionTitle({ name }: Brand): string {
  const firstCharacter = name?.charAt(0) ?? '';
  const isNumeric = !Number.isNaN(Number(firstCharacter));
  return isAscii(firstCharacter) && !isNumeric ? firstCharacter.toUpperCase() : '#';
}

/** Groups the brands by their initials, in the order in which the server sent them. */
export const getBrandSections = (brands: readonly Brand[]): Section<Brand>[] =>
  convertItemsToSectionList({ items: brands, sectionTitle: getSectionTitle }).map((section) => ({
    ...section,
    data: section.data.filter(({ name }) => name),
  }));
