import type { Brand } from '@/core/records';
import { convertItemsToSectionList, type Section } from '@/helpers/lists';
import { isAscii } from '@/helpers/validation';

/** The letter under which a brand stands: accented letters and symbols have their own, all else shares "#". */
export function sectionTitle({ name }: Brand): string {
  const first = name?.charAt(0) ?? '';
  const readsAsNumber = !Number.isNaN(Number(first));
  return isAscii(first) && !readsAsNumber ? first.toUpperCase() : '#';
}

export type BrandRow = { title: string } | { brand: Brand };

/** The brands below their letters, in the order in which the server gives them. */
export function brandRows(brands: readonly Brand[]): BrandRow[] {
  const sections: Section<Brand>[] = convertItemsToSectionList({ items: brands, sectionTitle });
  return sections.flatMap(({ title, data }) => [
    { title },
    ...data.filter(({ name }) => name).map((brand) => ({ brand })),
  ]);
}
