import type { ReactElement, ReactNode, Ref } from 'react';
import type { ViewInstance } from 'react-native';

export interface SectionBlock {
  key: string;
  /** Ref to a view at the start of the section. It is never sticky, so the page can scroll to it. */
  anchor: Ref<ViewInstance>;
  header: ReactNode;
  rows: ReactNode;
}

/** Converts sections to children of a scroll view. `firstIndex` is the number of children before them. */
export type LayOutSections = (
  blocks: readonly SectionBlock[],
  isSticky: boolean,
  firstIndex: number,
) => { children: ReactElement[]; stickyHeaderIndices?: number[] };
