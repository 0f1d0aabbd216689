import { View } from 'react-native';
import type { LayOutSections } from './section-block';

/** Makes each header a direct child of the scroll view, because only direct children can be sticky. */
export const layOutSections: LayOutSections = (blocks, isSticky, firstIndex) => ({
  children: blocks
    .flatMap(({ key, anchorRef, header, rows }) => [
      <View key={`${key} anchor`} ref={anchorRef} collapsable={false} />,
      <View key={`${key} header`}>{header}</View>,
      <View key={`${key} rows`}>{rows}</View>,
    ])
    .concat(<View key="end" />),
  // Make the empty view at the end sticky too, so that it pushes the last section header off the screen.
  // Otherwise, that header would cover the rest of the page.
  stickyHeaderIndices:
    isSticky && blocks.length
      ? [...blocks.map((_, index) => firstIndex + index * 3 + 1), firstIndex + blocks.length * 3]
      : undefined,
});
