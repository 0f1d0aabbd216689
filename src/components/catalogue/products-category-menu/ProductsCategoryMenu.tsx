import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, type LayoutRectangle, type ScrollViewInstance, View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { MovingView } from '@/components/layout/moving-view';
import { Text } from '@/components/layout/text';
import { Strip } from '@/components/lists/strip';
import type { FilterChoice } from '@/helpers/refined-filters';
import { ScreenWidth } from '@/theme';
import styles from './styles';

export type CategoryTab = FilterChoice;

interface ProductsCategoryMenuProps {
  categories: readonly CategoryTab[];
  /** Without it the first tab is marked, with null none. */
  selected?: CategoryTab | null;
  onSelect: (category: CategoryTab) => void;
}

const DURATION = 200;

/** The scroll offset that centres a tab. */
export const centred = ({ x, width }: Pick<LayoutRectangle, 'x' | 'width'>, screenWidth: number) =>
  Math.round(x + width / 2 - screenWidth / 2);

/** The pill behind the selected tab, which slides when the selection changes. */
function Highlight({ place }: { place?: LayoutRectangle }) {
  const [movement] = useState(() => new Animated.Value(1));
  const way = useRef({ from: place, to: place });
  if (place && way.current.to !== place) way.current = { from: way.current.to ?? place, to: place };
  const { from, to } = way.current;

  useEffect(() => {
    if (from === to) return;
    movement.setValue(0);
    const slide = Animated.timing(movement, {
      toValue: 1,
      duration: DURATION,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: false,
    });
    slide.start();
    return () => slide.stop();
  }, [movement, from, to]);

  if (!from || !to) return null;
  // Position and opacity are animated natively; only the width needs the JavaScript thread.
  const width = movement.interpolate({ inputRange: [0, 1], outputRange: [from.width, to.width] });
  return (
    <MovingView
      at={{ opacity: place ? 1 : 0, x: to.x }}
      duration={DURATION}
      pointerEvents="none"
      style={styles().highlight}
    >
      <Animated.View style={[styles().bar, { width }]} />
    </MovingView>
  );
}

export function ProductsCategoryMenu({ categories, selected, onSelect }: ProductsCategoryMenuProps) {
  const strip = useRef<ScrollViewInstance>(null);
  const [places, setPlaces] = useState<Record<string, LayoutRectangle>>({});
  const marked = selected === null ? undefined : (selected ?? categories[0]);
  const place = places[marked?.code ?? ''];
  const target = marked && place;

  const screenWidth = ScreenWidth();
  useEffect(() => {
    if (target) strip.current?.scrollTo({ x: Math.max(0, centred(target, screenWidth)), animated: true });
  }, [target, screenWidth]);

  return (
    <View style={styles().container}>
      <Strip ref={strip} contentContainerStyle={styles().content} role="tablist">
        <Highlight place={target} />
        {categories.map((category) => {
          const key = category.code ?? '';
          return (
            <Tab
              key={key}
              name={category.name ?? ''}
              isMarked={marked !== undefined && category.code === marked.code}
              onPress={() => onSelect(category)}
              onPlace={(layout) => setPlaces((before) => ({ ...before, [key]: layout }))}
            />
          );
        })}
      </Strip>
    </View>
  );
}

interface TabProps {
  name: string;
  isMarked: boolean;
  onPress: () => void;
  onPlace: (layout: LayoutRectangle) => void;
}

function Tab({ name, isMarked, onPress, onPlace }: TabProps) {
  return (
    <PressableView
      role="tab"
      aria-selected={isMarked}
      aria-label={name}
      onPress={onPress}
      onLayout={({ nativeEvent }) => onPlace(nativeEvent.layout)}
      style={styles().tab}
    >
      {/* The bold name is the wider one and gives the tab its width. */}
      <MovingView at={{ opacity: isMarked ? 1 : 0 }} duration={DURATION}>
        <Text limitsFontScale numberOfLines={1} style={styles().activeName}>
          {name}
        </Text>
      </MovingView>
      <MovingView at={{ opacity: isMarked ? 0 : 1 }} duration={DURATION} style={styles().over}>
        <Text limitsFontScale numberOfLines={1} style={styles().name}>
          {name}
        </Text>
      </MovingView>
    </PressableView>
  );
}
