import type { ReactElement, ReactNode, Ref } from 'react';
import type { ViewInstance } from 'react-native';

export interface SectionBlock {
  key: string;
  /**
   * Ref to a view at the start of the section, which is the scroll target. The header can't be the target,
   * because its position changes while it is sticky.
   */
  anchorRef: Ref<ViewInstance>;
  header: ReactNode;
  rows: ReactNode;
}

/**
 * Converts the sections to children of the scroll view. `firstIndex` is the index of the first converted
 * child.
 */
export type LayOutSections = (
  blocks: readonly SectionBlock[],
  isSticky: boolean,
  firstIndex: number,
) => { children: ReactElement[]; stickyHeaderIndices?: number[] };
