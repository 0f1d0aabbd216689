import type { Brand } from '@/core/records';
import { convertItemsToSectionList, type Section } from '@/helpers/lists';
import { isAscii } from '@/helpers/validation';

/** A brand's initial. Accented letters and symbols get their own section; digits and other scripts go under "#". */
export function sectionTitle({ name }: Brand): string {
  const first = name?.charAt(0) ?? '';
  const readsAsNumber = !Number.isNaN(Number(first));
  return isAscii(first) && !readsAsNumber ? first.toUpperCase() : '#';
}

/** Groups the brands by initial and keeps the server's order. */
export const brandSections = (brands: readonly Brand[]): Section<Brand>[] =>
  convertItemsToSectionList({ items: brands, sectionTitle }).map((section) => ({
    ...section,
    data: section.data.filter(({ name }) => name),
  }));
