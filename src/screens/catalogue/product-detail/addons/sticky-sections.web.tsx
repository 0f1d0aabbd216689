import { View, type ViewStyle } from 'react-native';
import type { LayOutSections } from './section-block';

const stickyStyle = { position: 'sticky', top: 0, zIndex: 1 } as unknown as ViewStyle;

/**
 * Wraps each section in a view. A sticky header can't leave its parent in browsers, so it scrolls away with
 * its section.
 */
export const layOutSections: LayOutSections = (blocks, isSticky) => ({
  children: blocks.map(({ key, anchorRef, header, rows }) => (
    <View key={key} ref={anchorRef}>
      <View style={isSticky && stickyStyle}>{header}</View>
      {rows}
    </View>
  )),
});
