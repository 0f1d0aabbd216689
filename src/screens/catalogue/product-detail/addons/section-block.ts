import type { ReactElement, ReactNode, Ref } from 'react';
import type { ViewInstance } from 'react-native';

export interface SectionBlock {
  key: string;
  /** Gets a view at the start of the section that is never pinned, to scroll to. */
  anchor: Ref<ViewInstance>;
  header: ReactNode;
  rows: ReactNode;
}

/** Makes children of a scroll view out of sections; `firstIndex` is the number of children before them. */
export type LayOutSections = (
  blocks: readonly SectionBlock[],
  isSticky: boolean,
  firstIndex: number,
) => { children: ReactElement[]; stickyHeaderIndices?: number[] };
