import { Fragment, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import { PriceTag, type PriceTagProps } from './PriceTag';
import styles from './styles';

export interface PriceTagListProps {
  items: readonly (PriceTagProps | false | null | undefined)[];
  style?: StyleProp<ViewStyle>;
  dividerStyle?: StyleProp<ViewStyle>;
}

/** The width of a divider including its margins. */
const DIVIDER_WIDTH = 13;

/** Shows price tags side by side. Hides the dividers between them when the tags wrap. */
export function PriceTagList({ items, style, dividerStyle }: PriceTagListProps) {
  const [heights, setHeights] = useState({ list: 0, tag: 0 });
  const tags = items.filter((item) => !!item);
  const createLayoutHandler = (part: 'list' | 'tag') => (event: LayoutChangeEvent) => {
    const { height } = event.nativeEvent.layout;
    setHeights((previousHeights) =>
      previousHeights[part] === height ? previousHeights : { ...previousHeights, [part]: height },
    );
  };
  const isWrapped = heights.tag > 0 && heights.list > 1.9 * heights.tag;
  // Reserve the space of the hidden dividers. Otherwise, the tags would fit on one line again, and the layout
  // would keep switching.
  const hiddenDividerPadding = isWrapped && { paddingHorizontal: ((tags.length - 1) * DIVIDER_WIDTH) / 2 };
  // Don't measure a single tag, which never wraps. This speeds up long product lists.
  const needsMeasuring = tags.length > 1;

  return (
    <View
      // Remount the view when measuring starts. In browsers, `onLayout` only works if it is set on mount.
      key={needsMeasuring ? 'several' : 'one'}
      style={[styles().list, style, hiddenDividerPadding]}
      onLayout={needsMeasuring ? createLayoutHandler('list') : undefined}
    >
      {tags.map((tag, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: price tags have no ID
        <Fragment key={index}>
          {index > 0 && !isWrapped && <View style={[styles().divider, dividerStyle]} />}
          <PriceTag
            {...tag}
            style={[styles().tag, tag.style]}
            {...(needsMeasuring && index === 0 && { onLayout: createLayoutHandler('tag') })}
          />
        </Fragment>
      ))}
    </View>
  );
}
