/*
 * Shows a row of department tabs and, below it, either a grid of category images or an empty
 * screen. The parent owns the selection: a press only reports the department or category, and the
 * highlighted tab changes when a new `department` is passed in. The tabs stay visible when a
 * department has no categories, so the customer can still switch to another one.
 */
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { Text } from '@/components/layout/text';
import { HorizontalScrollView } from '@/components/lists/horizontal-scroll-view';
import { Icon } from '@/components/media/icon';
import { ImageRatio } from '@/components/media/image-views';
import { t } from '@/core/locale';
import type { Category, Department } from '@/core/records';
import { getThumbnailUrl } from './category-menus';
import gridStyles from './grid-styles';

export interface CategoryThumbnailListProps {
  /** The department tabs. Empty if the customer can't switch departments. */
  tabs: readonly Department[];
  /**
   * The selected department. It is matched to a tab by id, so it needn't be the same object as the
   * one in `tabs`. If undefined, no tab is highlighted.
   */
  department?: Department;
  /**
   * An empty array shows the empty screen instead of the grid.
   */
  categories: readonly Category[];
  /**
   * Affects just the visible label. The category's name remains the tile's `aria-label`, so screen
   * readers announce it either way.
   */
  showCategoryLabel: boolean;
  /**
   * The aspect ratio shared by the tiles' images, passed on to `ImageRatio` unchanged.
   */
  ratio: string;
  onDepartmentChange: (department: Department) => void;
  onCategoryPress: (category: Category) => void;
}

/** Renders department tabs above a two-column grid of category images. */
export function CategoryThumbnailList(props: CategoryThumbnailListProps) {
  const { tabs, department, categories, showCategoryLabel, ratio } = props;
  // The styles take the number of tabs as input, so they are requested again on each render to
  // follow a change in `tabs`.
  const sheet = gridStyles({ tabCount: tabs.length });
  return (
    <>
      {tabs.length > 0 && (
        <HorizontalScrollView role="tablist">
          {tabs.map((tab) => (
            <PressableView
              key={tab.id}
              role="tab"
              aria-selected={tab.id === department?.id}
              activeOpacity={0.5}
              onPress={() => props.onDepartmentChange(tab)}
              style={[sheet.tab, tab.id === department?.id && sheet.selectedTab]}
            >
              <Text limitsFontScale numberOfLines={2} style={sheet.tabText}>
                {tab.name}
              </Text>
            </PressableView>
          ))}
        </HorizontalScrollView>
      )}
      {categories.length ? (
        <View style={sheet.grid}>
          {categories.map((category) => (
            <PressableView
              key={category.id}
              role="link"
              aria-label={category.name ?? undefined}
              activeOpacity={0.8}
              onPress={() => props.onCategoryPress(category)}
              style={sheet.tile}
            >
              <ImageRatio source={{ uri: getThumbnailUrl(category) }} ratio={ratio} />
              {showCategoryLabel && (
                <View style={sheet.labelBar}>
                  <View style={sheet.labelBarBackground} />
                  <Text limitsFontScale numberOfLines={1} style={sheet.label}>
                    {category.name}
                  </Text>
                </View>
              )}
            </PressableView>
          ))}
        </View>
      ) : (
        <EmptyScreen
          icon={<Icon name="LogoNotExist" />}
          html={t('screens.search.categoryEmptyScreen.html')}
          contentViewOverride={sheet.emptyScreen}
        />
      )}
    </>
  );
}
