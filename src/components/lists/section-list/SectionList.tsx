import { type ComponentType, type ReactElement, type Ref, useImperativeHandle, useMemo, useRef } from 'react';
import { List, type ListHandle, type ListProps } from '@/components/lists/list';

interface BaseSection {
  data: readonly unknown[];
}

type ItemOf<Section extends BaseSection> = Section['data'][number];

type Row<Section extends BaseSection> = { section: Section; sectionIndex: number } & (
  | { kind: 'header' }
  | { kind: 'item'; item: ItemOf<Section>; index: number }
);

export interface SectionListHandle {
  /** Scrolls the start of a section to the top of the list. */
  scrollToSection(sectionIndex: number, options?: { animated?: boolean }): void;
}

type ReplacedListProps =
  | 'data'
  | 'getItemType'
  | 'ItemSeparatorComponent'
  | 'keyExtractor'
  | 'ref'
  | 'renderItem'
  | 'stickyHeaderIndices';

export interface SectionListProps<Section extends BaseSection>
  extends Omit<ListProps<Row<Section>>, ReplacedListProps> {
  sections: readonly Section[];
  renderItem: (row: { item: ItemOf<Section>; index: number; section: Section }) => ReactElement | null;
  renderSectionHeader?: (row: { section: Section; sectionIndex: number }) => ReactElement | null;
  /** Returns a key that is unique within the section. Defaults to the item's index. */
  keyExtractor?: (item: ItemOf<Section>, index: number) => string;
  /** Returns the type of an item. Rows are only recycled for items of the same type. */
  getItemType?: (item: ItemOf<Section>) => string;
  /** Rendered between the items of a section, not next to its header. */
  ItemSeparatorComponent?: ComponentType;
  stickySectionHeadersEnabled?: boolean;
  ref?: Ref<SectionListHandle>;
}

function flattenSections<Section extends BaseSection>(sections: readonly Section[], hasHeaders: boolean) {
  return sections.flatMap((section, sectionIndex) => {
    const sectionInfo = { section, sectionIndex };
    const rows = section.data.map(
      (item, index): Row<Section> => ({ ...sectionInfo, kind: 'item', item, index }),
    );
    if (hasHeaders) rows.unshift({ ...sectionInfo, kind: 'header' });
    return rows;
  });
}

/**
 * A `List` that groups its items into sections. It recycles rows, so don't keep an item's state in its row
 * component.
 */
export function SectionList<Section extends BaseSection>({
  sections,
  renderItem,
  renderSectionHeader,
  keyExtractor,
  getItemType,
  ItemSeparatorComponent,
  stickySectionHeadersEnabled = false,
  ref,
  ...props
}: SectionListProps<Section>) {
  const listRef = useRef<ListHandle<Row<Section>>>(null);
  const hasHeaders = Boolean(renderSectionHeader);
  const rows = useMemo(() => flattenSections(sections, hasHeaders), [sections, hasHeaders]);
  const headerIndices = useMemo(
    () => rows.flatMap(({ kind }, index) => (kind === 'header' ? index : [])),
    [rows],
  );

  useImperativeHandle(ref, () => ({
    scrollToSection(sectionIndex, { animated = true } = {}) {
      const index = rows.findIndex((row) => row.sectionIndex === sectionIndex);
      if (index >= 0) void listRef.current?.scrollToIndex({ index, animated, viewPosition: 0 });
    },
  }));

  function renderRow({ item: row }: { item: Row<Section> }) {
    if (row.kind === 'header') return renderSectionHeader?.(row) ?? null;
    return (
      <>
        {renderItem(row)}
        {ItemSeparatorComponent && row.index < row.section.data.length - 1 && <ItemSeparatorComponent />}
      </>
    );
  }

  return (
    <List
      {...props}
      ref={listRef}
      data={rows}
      renderItem={renderRow}
      keyExtractor={(row) =>
        `${row.sectionIndex}:${row.kind === 'item' ? (keyExtractor?.(row.item, row.index) ?? row.index) : row.kind}`
      }
      getItemType={(row) => (row.kind === 'item' && getItemType?.(row.item)) || row.kind}
      stickyHeaderIndices={stickySectionHeadersEnabled ? headerIndices : undefined}
    />
  );
}
