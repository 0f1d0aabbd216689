import { type ComponentType, type ReactElement, type Ref, useImperativeHandle, useMemo, useRef } from 'react';
import { List, type ListHandle, type ListProps } from '@/components/lists/list';

interface AnySection {
  data: readonly unknown[];
}

type ItemOf<Section extends AnySection> = Section['data'][number];

type Row<Section extends AnySection> = { section: Section; sectionIndex: number } & (
  | { kind: 'header' | 'footer' }
  | { kind: 'item'; item: ItemOf<Section>; index: number }
);

export interface SectionListHandle {
  /** Brings the start of a section to the top of the list. */
  scrollToSection(sectionIndex: number, options?: { animated?: boolean }): void;
}

type Replaced =
  | 'data'
  | 'getItemType'
  | 'ItemSeparatorComponent'
  | 'keyExtractor'
  | 'ref'
  | 'renderItem'
  | 'stickyHeaderIndices';

export interface SectionListProps<Section extends AnySection>
  extends Omit<ListProps<Row<Section>>, Replaced> {
  sections: readonly Section[];
  renderItem: (row: { item: ItemOf<Section>; index: number; section: Section }) => ReactElement | null;
  renderSectionHeader?: (row: { section: Section; sectionIndex: number }) => ReactElement | null;
  renderSectionFooter?: (row: { section: Section; sectionIndex: number }) => ReactElement | null;
  /** Needs to be unique only within a section; the position by default. */
  keyExtractor?: (item: ItemOf<Section>, index: number) => string;
  /** Rows of one type are recycled for each other. */
  getItemType?: (item: ItemOf<Section>) => string;
  /** Rendered between the items of a section, not next to its header or footer. */
  ItemSeparatorComponent?: ComponentType;
  stickySectionHeadersEnabled?: boolean;
  ref?: Ref<SectionListHandle>;
}

function flatten<Section extends AnySection>(sections: readonly Section[], header: boolean, footer: boolean) {
  return sections.flatMap((section, sectionIndex) => {
    const place = { section, sectionIndex };
    const rows = section.data.map((item, index): Row<Section> => ({ ...place, kind: 'item', item, index }));
    if (header) rows.unshift({ ...place, kind: 'header' });
    if (footer) rows.push({ ...place, kind: 'footer' });
    return rows;
  });
}

/** A `List` whose items stand in sections. Rows are recycled, so they must not keep state of their own. */
export function SectionList<Section extends AnySection>({
  sections,
  renderItem,
  renderSectionHeader,
  renderSectionFooter,
  keyExtractor,
  getItemType,
  ItemSeparatorComponent,
  stickySectionHeadersEnabled = false,
  ref,
  ...props
}: SectionListProps<Section>) {
  const list = useRef<ListHandle<Row<Section>>>(null);
  const hasHeaders = Boolean(renderSectionHeader);
  const hasFooters = Boolean(renderSectionFooter);
  const rows = useMemo(() => flatten(sections, hasHeaders, hasFooters), [sections, hasHeaders, hasFooters]);
  const headerIndices = useMemo(
    () => rows.flatMap(({ kind }, index) => (kind === 'header' ? index : [])),
    [rows],
  );

  useImperativeHandle(ref, () => ({
    scrollToSection(sectionIndex, { animated = true } = {}) {
      const index = rows.findIndex((row) => row.sectionIndex === sectionIndex);
      if (index >= 0) void list.current?.scrollToIndex({ index, animated, viewPosition: 0 });
    },
  }));

  function renderRow({ item: row }: { item: Row<Section> }) {
    if (row.kind !== 'item') {
      return (row.kind === 'header' ? renderSectionHeader : renderSectionFooter)?.(row) ?? null;
    }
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
      ref={list}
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
