import type { Brand } from '@/core/records';
import { convertItemsToSectionList, type Section } from '@/helpers/lists';
import { isAscii } from '@/helpers/validation';

/** The letter under which a brand stands: accented letters and symbols have their own, all else shares "#". */
export function sectionTitle({ name }: Brand): string {
  const first = name?.charAt(0) ?? '';
  const readsAsNumber = !Number.isNaN(Number(first));
  return isAscii(first) && !readsAsNumber ? first.toUpperCase() : '#';
}

/** The brands below their letters, in the order in which the server gives them. */
export const brandSections = (brands: readonly Brand[]): Section<Brand>[] =>
  convertItemsToSectionList({ items: brands, sectionTitle }).map((section) => ({
    ...section,
    data: section.data.filter(({ name }) => name),
  }));
