import { Fragment, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import { PriceTag, type PriceTagProps } from './PriceTag';
import styles from './styles';

export interface PriceTagListProps {
  items: readonly (PriceTagProps | false | null | undefined)[];
  style?: StyleProp<ViewStyle>;
  dividerStyle?: StyleProp<ViewStyle>;
}

/** What a divider takes of a line, its distances included. */
const DIVIDER = 13;

/** Price tags beside each other, parted by lines as long as they fit into one row. */
export function PriceTagList({ items, style, dividerStyle }: PriceTagListProps) {
  const [heights, setHeights] = useState({ list: 0, tag: 0 });
  const tags = items.filter((item) => !!item);
  const measure = (part: 'list' | 'tag') => (event: LayoutChangeEvent) => {
    const { height } = event.nativeEvent.layout;
    setHeights((known) => (known[part] === height ? known : { ...known, [part]: height }));
  };
  const wraps = heights.tag > 0 && heights.list > 1.9 * heights.tag;
  // The space of the dividers stays taken: without it the row could fit again, and wrap again with them.
  const room = wraps && { paddingHorizontal: ((tags.length - 1) * DIVIDER) / 2 };
  // A single tag never wraps, and long lists are full of them.
  const measures = tags.length > 1;

  return (
    <View
      // A browser measures only what was made to be measured.
      key={measures ? 'several' : 'one'}
      style={[styles().list, style, room]}
      onLayout={measures ? measure('list') : undefined}
    >
      {tags.map((tag, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a tag is known by its place alone
        <Fragment key={index}>
          {index > 0 && !wraps && <View style={[styles().divider, dividerStyle]} />}
          <PriceTag
            {...tag}
            style={[styles().tag, tag.style]}
            {...(measures && index === 0 && { onLayout: measure('tag') })}
          />
        </Fragment>
      ))}
    </View>
  );
}
