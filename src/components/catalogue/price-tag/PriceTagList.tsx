import { Fragment, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from 'react-native';
import { PriceTag, type PriceTagProps } from './PriceTag';
import styles from './styles';

export interface PriceTagListProps {
  items: readonly (PriceTagProps | false | null | undefined)[];
  style?: StyleProp<ViewStyle>;
  dividerStyle?: StyleProp<ViewStyle>;
}

/** The width of a divider with its margins. */
const DIVIDER = 13;

/** Price tags side by side, with dividers as long as they fit on one line. */
export function PriceTagList({ items, style, dividerStyle }: PriceTagListProps) {
  const [heights, setHeights] = useState({ list: 0, tag: 0 });
  const tags = items.filter((item) => !!item);
  const measure = (part: 'list' | 'tag') => (event: LayoutChangeEvent) => {
    const { height } = event.nativeEvent.layout;
    setHeights((known) => (known[part] === height ? known : { ...known, [part]: height }));
  };
  const wraps = heights.tag > 0 && heights.list > 1.9 * heights.tag;
  // Keeps the dividers' width reserved, or the row would flip between fitting and wrapping.
  const reserved = wraps && { paddingHorizontal: ((tags.length - 1) * DIVIDER) / 2 };
  // A single tag never wraps, so long product lists skip the measuring.
  const measures = tags.length > 1;

  return (
    <View
      // In a browser `onLayout` works only if the view had it when it was mounted.
      key={measures ? 'several' : 'one'}
      style={[styles().list, style, reserved]}
      onLayout={measures ? measure('list') : undefined}
    >
      {tags.map((tag, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a tag has no identity but its index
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
