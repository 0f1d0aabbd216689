import { View, type ViewStyle } from 'react-native';
import type { LayOutSections } from './section-block';

const pinned = { position: 'sticky', top: 0, zIndex: 1 } as unknown as ViewStyle;

/** A browser pins a header for as long as the element around it is in view. */
export const layOutSections: LayOutSections = (blocks, isSticky) => ({
  children: blocks.map(({ key, anchor, header, rows }) => (
    <View key={key} ref={anchor}>
      <View style={isSticky && pinned}>{header}</View>
      {rows}
    </View>
  )),
});
