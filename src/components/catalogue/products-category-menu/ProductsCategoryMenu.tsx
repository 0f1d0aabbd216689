import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, type LayoutRectangle, type ScrollViewInstance } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { MovingView } from '@/components/layout/moving-view';
import { Text } from '@/components/layout/text';
import { HorizontalScrollView } from '@/components/lists/horizontal-scroll-view';
import type { FilterChoice } from '@/helpers/refined-filters';
import { ScreenWidth } from '@/theme';
import { MenuFrame } from './MenuFrame';
import styles from './styles';

export type CategoryTab = FilterChoice;

interface ProductsCategoryMenuProps {
  categories: readonly CategoryTab[];
  /** The highlighted tab. If undefined, the first tab is highlighted. If null, no tab is highlighted. */
  selected?: CategoryTab | null;
  onSelect: (category: CategoryTab) => void;
}

const ANIMATION_DURATION = 200;

/** Returns the scroll offset that centres a tab on the screen. */
export const getCentredScrollOffset = (
  { x, width }: Pick<LayoutRectangle, 'x' | 'width'>,
  screenWidth: number,
) => Math.round(x + width / 2 - screenWidth / 2);

/** The pill behind the selected tab. It slides to the new tab when the selection changes. */
function TabHighlight({ tabLayout }: { tabLayout?: LayoutRectangle }) {
  const [progress] = useState(() => new Animated.Value(1));
  const transitionRef = useRef({ from: tabLayout, to: tabLayout });
  if (tabLayout && transitionRef.current.to !== tabLayout)
    transitionRef.current = { from: transitionRef.current.to ?? tabLayout, to: tabLayout };
  const { from, to } = transitionRef.current;

  useEffect(() => {
    if (from === to) return;
    progress.setValue(0);
    const animation = Animated.timing(progress, {
      toValue: 1,
      duration: ANIMATION_DURATION,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: false,
    });
    animation.start();
    return () => animation.stop();
  }, [progress, from, to]);

  if (!from || !to) return null;
  // Animate only the width in JavaScript. Position and opacity use the native driver, which does not support
  // widths.
  const width = progress.interpolate({ inputRange: [0, 1], outputRange: [from.width, to.width] });
  return (
    <MovingView
      pose={{ opacity: tabLayout ? 1 : 0, x: to.x }}
      duration={ANIMATION_DURATION}
      pointerEvents="none"
      style={styles().highlight}
    >
      <Animated.View style={[styles().pill, { width }]} />
    </MovingView>
  );
}

export function ProductsCategoryMenu({ categories, selected, onSelect }: ProductsCategoryMenuProps) {
  const scrollViewRef = useRef<ScrollViewInstance>(null);
  const [tabLayouts, setTabLayouts] = useState<Record<string, LayoutRectangle>>({});
  const selectedTab = selected === null ? undefined : (selected ?? categories[0]);
  const measuredLayout = tabLayouts[selectedTab?.code ?? ''];
  const selectedTabLayout = selectedTab && measuredLayout;

  const screenWidth = ScreenWidth();
  useEffect(() => {
    if (selectedTabLayout)
      scrollViewRef.current?.scrollTo({
        x: Math.max(0, getCentredScrollOffset(selectedTabLayout, screenWidth)),
        animated: true,
      });
  }, [selectedTabLayout, screenWidth]);

  return (
    <MenuFrame>
      <HorizontalScrollView ref={scrollViewRef} contentContainerStyle={styles().content} role="tablist">
        <TabHighlight tabLayout={selectedTabLayout} />
        {categories.map((category) => {
          const key = category.code ?? '';
          return (
            <Tab
              key={key}
              name={category.name ?? ''}
              isSelected={selectedTab !== undefined && category.code === selectedTab.code}
              isMeasured={key in tabLayouts}
              onPress={() => onSelect(category)}
              onTabLayout={(layout) =>
                setTabLayouts((previousLayouts) => ({ ...previousLayouts, [key]: layout }))
              }
            />
          );
        })}
      </HorizontalScrollView>
    </MenuFrame>
  );
}

interface TabProps {
  name: string;
  isSelected: boolean;
  isMeasured: boolean;
  onPress: () => void;
  onTabLayout: (layout: LayoutRectangle) => void;
}

function Tab({ name, isSelected, isMeasured, onPress, onTabLayout }: TabProps) {
  return (
    <PressableView
      role="tab"
      aria-selected={isSelected}
      aria-label={name}
      onPress={onPress}
      onLayout={({ nativeEvent }) => onTabLayout(nativeEvent.layout)}
      // `TabHighlight` needs the tab's layout. Until then, draw the pill here, because the white name is
      // invisible without it.
      style={[styles().tab, isSelected && !isMeasured && styles().pill]}
    >
      {/* Reserve space for the bold name, so that the tab doesn't become wider when it is selected. */}
      <MovingView pose={{ opacity: isSelected ? 1 : 0 }} duration={ANIMATION_DURATION}>
        <Text limitsFontScale numberOfLines={1} style={styles().activeName}>
          {name}
        </Text>
      </MovingView>
      <MovingView
        pose={{ opacity: isSelected ? 0 : 1 }}
        duration={ANIMATION_DURATION}
        style={styles().overlay}
      >
        <Text limitsFontScale numberOfLines={1} style={styles().name}>
          {name}
        </Text>
      </MovingView>
    </PressableView>
  );
}
