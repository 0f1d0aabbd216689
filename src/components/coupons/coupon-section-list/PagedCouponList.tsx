import type { ReactElement } from 'react';
import { View } from 'react-native';
import { EmptyScreen, type EmptyScreenProps } from '@/components/feedback/empty-screen';
import { FailureView } from '@/components/feedback/failure-view';
import { LoadingView } from '@/components/feedback/loading-views';
import { type PagedList, PagedListFooter } from '@/components/lists/paged-list';
import { t } from '@/core/locale';
import { CouponSectionHeader, CouponSectionList, type CouponSectionListProps } from './CouponSectionList';
import { couponTokensBaseStyles } from './styles';

export interface PagedCouponListProps<Item>
  extends Pick<CouponSectionListProps<Item>, 'section' | 'renderItem' | 'keyExtractor'> {
  list: Omit<PagedList<unknown>, 'items' | 'updateItems'>;
  /**
   * Scrolls with the list. Also shown above empty and error states, because the header's filters may have
   * caused them.
   */
  header?: ReactElement | null;
  empty: Pick<EmptyScreenProps, 'title' | 'buttons'>;
  /**
   * When to show a spinner at the end of the list: while a page is loading, while there are more pages, or
   * never.
   */
  spinner?: 'whileLoading' | 'whileMore' | 'never';
}

/** Renders the content of a coupon list screen: a paged list or its loading, error or empty state. */
export function PagedCouponList<Item extends { id: number }>({
  list,
  header,
  empty,
  spinner = 'whileLoading',
  ...props
}: PagedCouponListProps<Item>) {
  const styles = couponTokensBaseStyles();
  if (list.status === 'loading') return <LoadingView />;
  if (list.status === 'failed')
    return (
      <View style={styles.container}>
        {header}
        <FailureView
          failure={list.failure}
          onRetry={list.refresh}
          containerOverride={styles.listEmpty}
          contentViewOverride={styles.listEmptyContent}
        />
      </View>
    );

  const isSpinnerVisible = {
    whileLoading: list.loadingMore,
    whileMore: list.hasMore && !list.moreFailed,
    never: false,
  }[spinner];
  return (
    <View style={styles.container}>
      <CouponSectionList
        {...props}
        renderSectionHeader={({ section, sectionIndex }) => (
          <CouponSectionHeader title={section.title} isBelowHeader={sectionIndex === 0 && Boolean(header)} />
        )}
        refreshing={list.refreshing}
        onRefresh={list.refresh}
        onEndReached={list.onEndReached}
        onEndReachedThreshold={1}
        ListHeaderComponent={header}
        ListFooterComponent={<PagedListFooter list={{ ...list, loadingMore: isSpinnerVisible }} />}
        ListEmptyComponent={
          <EmptyScreen
            {...empty}
            containerOverride={styles.listEmpty}
            contentViewOverride={styles.listEmptyContent}
          />
        }
      />
    </View>
  );
}

/** Returns the empty state for a list of owned coupons. Adds a button only if `schemaType` is "default". */
export const getOwnedCouponsEmptyState = (schemaType: string, onPress: () => void) => ({
  title: t([`screens.${schemaType}.emptyScreen.title`, 'screens.couponTokens.emptyScreen.title']),
  buttons: schemaType === 'default' && [{ title: t('screens.couponTokens.emptyScreen.button'), onPress }],
});
