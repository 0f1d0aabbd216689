import type { ReactNode } from 'react';
import { View } from 'react-native';
import { DineInBanner, type DineInBannerProps } from '@/components/checkout/dine-in-banner/DineInBanner';
import { DineInPlaceOrderReminder } from '@/components/checkout/dine-in-place-order-reminder/DineInPlaceOrderReminder';
import { ContentGroupRenderer } from '@/components/content/content-group/ContentGroupRenderer';
import { LoadingView } from '@/components/feedback/loading-views';
import { RefreshableScrollView } from '@/components/lists/refresh';
import { useWindow } from '@/platform/window';
import { CategoryThumbnailList, type CategoryThumbnailListProps } from './CategoryThumbnailList';
import { SearchCategoryList, type SearchCategoryListProps } from './SearchCategoryList';
import styles from './styles';

export interface SearchShopPageViewProps {
  /** The names of the sections, from top to bottom. */
  sequence: readonly string[];
  accordion: SearchCategoryListProps;
  grid: CategoryThumbnailListProps;
  contentGroup: { contentGroup: string; template: string };
  /** Set only for dine-in order methods, which show a reminder and a banner above all sections. */
  dineIn?: DineInBannerProps;
  isFocused: boolean;
  refreshing: boolean;
  onRefresh: () => void;
  onRefreshComplete: () => void;
}

/**
 * Height of the floating service button. The page has this much padding below the last section, so that the
 * button doesn't cover any content.
 */
const SERVICE_BUTTON_HEIGHT = 56;

export function SearchShopPageView(props: SearchShopPageViewProps) {
  const { sequence, accordion, grid, refreshing, onRefresh } = props;
  const { insets } = useWindow();
  const sectionsByName: Record<string, ReactNode> = {
    categoryAccordionMenu: <SearchCategoryList {...accordion} />,
    contentGroups: (
      <ContentGroupRenderer
        code={props.contentGroup.contentGroup}
        template={props.contentGroup.template}
        isActive={props.isFocused && !accordion.selectedPill}
        refreshing={refreshing}
        onRefreshed={props.onRefreshComplete}
        contentContainerStyle={styles().content}
        placeholder={
          <View style={styles().loading}>
            <LoadingView />
          </View>
        }
      />
    ),
    categoryThumbnailMenu: <CategoryThumbnailList {...grid} />,
  };
  return (
    <RefreshableScrollView
      refreshing={refreshing}
      onRefresh={onRefresh}
      contentContainerStyle={{ paddingBottom: insets.bottom + (props.dineIn ? SERVICE_BUTTON_HEIGHT : 0) }}
    >
      {props.dineIn && <DineInPlaceOrderReminder />}
      {props.dineIn && <DineInBanner {...props.dineIn} />}
      {[...new Set(sequence)].map((name) => (
        // Hide the other sections instead of unmounting them, so that they don't reload when the accordion
        // closes.
        <View
          key={name}
          style={accordion.selectedPill && name !== 'categoryAccordionMenu' && styles().hidden}
        >
          {sectionsByName[name]}
        </View>
      ))}
    </RefreshableScrollView>
  );
}
