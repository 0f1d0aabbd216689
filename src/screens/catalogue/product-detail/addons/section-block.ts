import type { ReactElement, ReactNode, Ref } from 'react';
import type { ViewInstance } from 'react-native';

export interface SectionBlock {
  key: string;
  /** Ref to a view that marks the start of the section and is never sticky. The page scrolls to it. */
  anchor: Ref<ViewInstance>;
  header: ReactNode;
  rows: ReactNode;
}

/** Converts sections to scroll view children. `firstIndex` is the number of children that precede them. */
export type LayOutSections = (
  blocks: readonly SectionBlock[],
  isSticky: boolean,
  firstIndex: number,
) => { children: ReactElement[]; stickyHeaderIndices?: number[] };
