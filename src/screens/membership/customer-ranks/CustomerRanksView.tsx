/*
 * Shows the ranks as a horizontal carousel with a row of dots, or a status screen while there are
 * no cards to show. The pager reports each card that it settles on, and that index moves the
 * highlighted dot.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { type LoadingOrFailedProps, StatusView } from '@/components/feedback/status-view';
import { Pager } from '@/components/lists/pager';
import { t } from '@/core/locale';
import { useWindow } from '@/platform/window';
import { ScreenWidth } from '@/theme';
import { CustomerRankItem, type RankHandlers } from './CustomerRankItem';
import { getInitialCardIndex, type RankCard } from './rank-cards';
import styles from './styles';

/**
 * Handlers for the cards exist only in the `ready` shape; `empty` needs just a way to retry.
 */
export type CustomerRanksViewProps =
  | LoadingOrFailedProps
  | { status: 'empty'; onRetry: () => void }
  | ({ status: 'ready'; ranks: RankCard[] } & RankHandlers);

export function CustomerRanksView(props: CustomerRanksViewProps) {
  switch (props.status) {
    case 'empty':
      return (
        <EmptyScreen
          title={t('screens.customerRanks.emptyScreen.title')}
          buttons={[{ title: t('screens.customerRanks.emptyScreen.button'), onPress: props.onRetry }]}
        />
      );
    case 'ready':
      return <RankCarousel {...props} />;
    // Only loading and failure are left here, and the shared status view handles both.
    default:
      return <StatusView {...props} />;
  }
}

/**
 * Separate from the status switch, so that its state is first created when the cards exist.
 */
function RankCarousel({ ranks, ...handlers }: Extract<CustomerRanksViewProps, { status: 'ready' }>) {
  // Computed once per mount, so later changes to `ranks` don't move the starting card. Starting at
  // another card needs a remount, which the controller triggers through its `key`.
  const [initialIndex] = useState(() => getInitialCardIndex(ranks));
  // Starts at the same index as the pager, so that the right dot is highlighted before the first
  // swipe.
  const [activeIndex, setActiveIndex] = useState(initialIndex);
  const { bottom } = useWindow().insets;
  // Each card takes 80% of this width, rounded to a whole number. A width of 390 gives cards of
  // 312 and leaves 78 for the neighbouring cards.
  const width = ScreenWidth();
  return (
    <View style={[styles().screen, { paddingBottom: bottom }]}>
      <View style={styles().pager}>
        <Pager
          data={ranks}
          width={width}
          itemWidth={Math.round(width * 0.8)}
          firstItem={initialIndex}
          onSnapToItem={setActiveIndex}
          renderItem={(card) => (
            <View style={styles().page}>
              <CustomerRankItem card={card} rankNames={ranks} {...handlers} />
            </View>
          )}
        />
      </View>
      <View style={styles().dots}>
        {ranks.map(({ code }, index) => (
          <View key={code} style={[styles().dot, index !== activeIndex && styles().inactiveDot]} />
        ))}
      </View>
    </View>
  );
}
