import { View } from 'react-native';
import type { LayOutSections } from './section-block';

/** A scroll view pins only its direct children, each until the next pinned one pushes it away. */
export const layOutSections: LayOutSections = (blocks, isSticky, firstIndex) => ({
  children: blocks
    .flatMap(({ key, anchor, header, rows }) => [
      <View key={`${key} anchor`} ref={anchor} collapsable={false} />,
      <View key={`${key} header`}>{header}</View>,
      <View key={`${key} rows`}>{rows}</View>,
    ])
    .concat(<View key="end" />),
  // The empty view at the end keeps the last header from staying over the rest of the page.
  stickyHeaderIndices:
    isSticky && blocks.length
      ? [...blocks.map((_, index) => firstIndex + index * 3 + 1), firstIndex + blocks.length * 3]
      : undefined,
});
