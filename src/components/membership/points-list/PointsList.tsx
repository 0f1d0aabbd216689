import { type ReactElement, useMemo } from 'react';
import { View } from 'react-native';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { FailureView } from '@/components/feedback/failure-view';
import { LoadingView } from '@/components/feedback/loading-views';
import { HrLine } from '@/components/layout/hr-line';
import { Text } from '@/components/layout/text';
import { type PagedList, PagedListFooter } from '@/components/lists/paged-list';
import { RefreshableScrollView } from '@/components/lists/refresh';
import { SectionHeader } from '@/components/lists/section-list/SectionHeader';
import { SectionList } from '@/components/lists/section-list/SectionList';
import { t } from '@/core/locale';
import type { LoyaltyPointTransaction, Time } from '@/core/records';
import { formatDate } from '@/helpers/dates';
import { convertItemsToSectionList } from '@/helpers/lists';
import { ScreenHeight } from '@/theme';
import styles from './styles';

export interface PointsListProps {
  list: PagedList<LoyaltyPointTransaction>;
  /** Groups the transactions by the month of this date. */
  groupBy: 'expireAt' | 'activeAt';
  emptyTitle: string;
  /** Whether to show the spinner until the last page has loaded, instead of only while a page is loading. */
  showsSpinnerUntilLastPage?: boolean;
  renderItem: (transaction: LoyaltyPointTransaction) => ReactElement;
}

const RowDivider = () => <HrLine style={styles().divider} />;

const SMALL_PHONE_MAX_HEIGHT = 650;

const formatMonth = (time?: Time | null) =>
  formatDate(time, t('screens.pointsExpiry.sectionTitle.dateFormat')) ||
  t('screens.pointsExpiry.sectionTitle.noExpireDate');

/** Lists loyalty point transactions by month. Includes the loading, error and empty states. */
export function PointsList({
  list,
  groupBy,
  emptyTitle,
  showsSpinnerUntilLastPage,
  renderItem,
}: PointsListProps) {
  const { items, refreshing, refresh } = list;
  const sections = useMemo(
    () => convertItemsToSectionList({ items, sectionTitle: (item) => formatMonth(item[groupBy]) }),
    [items, groupBy],
  );
  switch (list.status) {
    case 'loading':
      return <LoadingView />;
    case 'failed':
      return <FailureView failure={list.failure} onRetry={refresh} contentViewOverride={styles().failure} />;
    case 'empty':
      return (
        <RefreshableScrollView refreshing={refreshing} onRefresh={refresh} style={styles().empty}>
          <EmptyScreen
            title={emptyTitle}
            contentViewOverride={
              ScreenHeight() < SMALL_PHONE_MAX_HEIGHT ? styles().raisedMessage : styles().message
            }
          />
        </RefreshableScrollView>
      );
    case 'ready': {
      const isSpinnerVisible = showsSpinnerUntilLastPage
        ? list.hasMore && !list.moreFailed
        : list.loadingMore;
      return (
        <View style={styles().screen}>
          <SectionList
            sections={sections}
            keyExtractor={({ id }) => String(id)}
            renderSectionHeader={({ section }) => <SectionHeader title={section.title} />}
            renderItem={({ item }) => renderItem(item)}
            ItemSeparatorComponent={RowDivider}
            refreshing={refreshing}
            onRefresh={refresh}
            onEndReached={list.onEndReached}
            onEndReachedThreshold={1}
            ListFooterComponent={<PagedListFooter list={{ ...list, loadingMore: isSpinnerVisible }} />}
          />
        </View>
      );
    }
  }
}

interface PointsRowProps {
  title?: string | null;
  /** The lines below the title. Lines without text are skipped. */
  lines: { text?: string | null; styleName: 'content' | 'info' }[];
  points: string;
  pointsColor?: string;
}

export function PointsRow({ title, lines, points, pointsColor }: PointsRowProps) {
  return (
    <View accessible style={styles().row}>
      <View style={styles().textColumn}>
        <Text style={styles().title}>{title}</Text>
        {lines.map(({ text, styleName }, index) =>
          text ? (
            // biome-ignore lint/suspicious/noArrayIndexKey: the order of the lines is fixed
            <Text key={index} style={styles()[styleName]}>
              {text}
            </Text>
          ) : null,
        )}
      </View>
      <Text style={[styles().points, { color: pointsColor }]}>{points}</Text>
    </View>
  );
}
