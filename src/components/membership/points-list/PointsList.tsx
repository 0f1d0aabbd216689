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
  /** The date whose month titles a transaction's section. */
  groupBy: 'expireAt' | 'activeAt';
  emptyTitle: string;
  /** The spinner shows as long as there are more pages, not only while one loads. */
  showsSpinnerUntilLastPage?: boolean;
  renderItem: (transaction: LoyaltyPointTransaction) => ReactElement;
}

const SMALL_PHONE = 650;

const monthOf = (time?: Time | null) =>
  formatDate(time, t('screens.pointsExpiry.sectionTitle.dateFormat')) ||
  t('screens.pointsExpiry.sectionTitle.noExpireDate');

/** Point transactions by month, with their loading, failed and empty states. */
export function PointsList({
  list,
  groupBy,
  emptyTitle,
  showsSpinnerUntilLastPage,
  renderItem,
}: PointsListProps) {
  const { items, refreshing, refresh } = list;
  const sections = useMemo(
    () => convertItemsToSectionList({ items, sectionTitle: (item) => monthOf(item[groupBy]) }),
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
            contentViewOverride={ScreenHeight() < SMALL_PHONE ? styles().raisedMessage : styles().message}
          />
        </RefreshableScrollView>
      );
    case 'ready': {
      const loadingMore = showsSpinnerUntilLastPage ? list.hasMore && !list.moreFailed : list.loadingMore;
      return (
        <View style={styles().screen}>
          <SectionList
            sections={sections}
            keyExtractor={({ id }) => String(id)}
            renderSectionHeader={({ section }) => <SectionHeader title={section.title} />}
            renderItem={({ item }) => renderItem(item)}
            ItemSeparatorComponent={HrLine}
            refreshing={refreshing}
            onRefresh={refresh}
            onEndReached={list.onEndReached}
            onEndReachedThreshold={1}
            ListFooterComponent={<PagedListFooter list={{ ...list, loadingMore }} />}
          />
        </View>
      );
    }
  }
}

interface PointsRowProps {
  title?: string | null;
  /** Below the title; empty ones are left out. */
  lines: { text?: string | null; look: 'content' | 'info' }[];
  points: string;
  pointsColor?: string;
}

export function PointsRow({ title, lines, points, pointsColor }: PointsRowProps) {
  return (
    <View accessible style={styles().row}>
      <View style={styles().texts}>
        <Text style={styles().title}>{title}</Text>
        {lines.map(({ text, look }, index) =>
          text ? (
            // biome-ignore lint/suspicious/noArrayIndexKey: the order of the lines is fixed
            <Text key={index} style={styles()[look]}>
              {text}
            </Text>
          ) : null,
        )}
      </View>
      <Text style={[styles().points, { color: pointsColor }]}>{points}</Text>
    </View>
  );
}
