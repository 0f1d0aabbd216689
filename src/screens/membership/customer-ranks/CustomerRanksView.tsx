import { useState } from 'react';
import { View } from 'react-native';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { FailureView } from '@/components/feedback/failure-view';
import { LoadingView } from '@/components/feedback/loading-views';
import { Pager } from '@/components/lists/pager';
import { t } from '@/core/locale';
import { useWindow } from '@/platform/window';
import { ScreenWidth } from '@/theme';
import { CustomerRankItem, type RankHandlers } from './CustomerRankItem';
import { getInitialCardIndex, type RankCard } from './rank-cards';
import styles from './styles';

export type CustomerRanksViewProps =
  | { status: 'loading' }
  | { status: 'failed'; failure: unknown; onRetry: () => void }
  | { status: 'empty'; onRetry: () => void }
  | ({ status: 'ready'; ranks: RankCard[] } & RankHandlers);

export function CustomerRanksView(props: CustomerRanksViewProps) {
  switch (props.status) {
    case 'loading':
      return <LoadingView />;
    case 'failed':
      return <FailureView failure={props.failure} onRetry={props.onRetry} />;
    case 'empty':
      return (
        <EmptyScreen
          title={t('screens.customerRanks.emptyScreen.title')}
          buttons={[{ title: t('screens.customerRanks.emptyScreen.button'), onPress: props.onRetry }]}
        />
      );
    case 'ready':
      return <RankCarousel {...props} />;
  }
}

function RankCarousel({ ranks, ...handlers }: Extract<CustomerRanksViewProps, { status: 'ready' }>) {
  const [initialIndex] = useState(() => getInitialCardIndex(ranks));
  const [activeIndex, setActiveIndex] = useState(initialIndex);
  const { bottom } = useWindow().insets;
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
