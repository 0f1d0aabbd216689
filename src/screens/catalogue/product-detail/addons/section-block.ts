import type { ReactElement, ReactNode, Ref } from 'react';
import type { ViewInstance } from 'react-native';

export interface SectionBlock {
  key: string;
  /** Ref to a view at the start of the section. The page scrolls to this view, because it is never sticky. */
  anchorRef: Ref<ViewInstance>;
  header: ReactNode;
  rows: ReactNode;
}

/** Converts sections to children of the scroll view. `firstIndex` is the index of the first one. */
export type LayOutSections = (
  blocks: readonly SectionBlock[],
  isSticky: boolean,
  firstIndex: number,
) => { children: ReactElement[]; stickyHeaderIndices?: number[] };
