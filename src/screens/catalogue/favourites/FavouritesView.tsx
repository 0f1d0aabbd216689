import { View } from 'react-native';
import { productGridStyles } from '@/components/catalogue/products-loading';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { FailureView } from '@/components/feedback/failure-view';
import { LoadingView } from '@/components/feedback/loading-views';
import { List } from '@/components/lists/list';
import { type PagedList, PagedListFooter } from '@/components/lists/paged-list';
import { RefreshableScrollView } from '@/components/lists/refresh';
import { t } from '@/core/locale';
import type { ColorOption, Favourite } from '@/core/records';
import { FavouritesItemView } from './FavouritesItemView';
import styles from './styles';

export interface FavouritesViewProps {
  list: PagedList<Favourite>;
  onPressItem: (colorOption: ColorOption) => void;
  onEmptyScreenDonePress: () => void;
}

const COLUMN_COUNT = 2;

export function FavouritesView({ list, onPressItem, onEmptyScreenDonePress }: FavouritesViewProps) {
  if (list.status === 'loading') return <LoadingView />;
  if (list.status === 'failed') return <FailureView failure={list.failure} onRetry={list.refresh} />;

  const refreshProps = { refreshing: list.refreshing, onRefresh: list.refresh };
  if (list.status === 'empty') {
    return (
      <RefreshableScrollView
        {...refreshProps}
        style={styles().screen}
        contentContainerStyle={styles().emptyContent}
      >
        <EmptyScreen
          title={t('screens.favourites.emptyScreen.title')}
          buttons={[{ title: t('screens.favourites.emptyScreen.button'), onPress: onEmptyScreenDonePress }]}
        />
      </RefreshableScrollView>
    );
  }
  return (
    <View style={styles().screen}>
      <List
        {...refreshProps}
        data={list.items}
        numColumns={COLUMN_COUNT}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item: { favourable, liked } }) => (
          <View style={productGridStyles(COLUMN_COUNT).cell}>
            {favourable && (
              <FavouritesItemView colorOption={favourable} liked={liked === true} onPress={onPressItem} />
            )}
          </View>
        )}
        contentContainerStyle={{ ...productGridStyles(COLUMN_COUNT).list, ...styles().grid }}
        onEndReached={list.onEndReached}
        onEndReachedThreshold={1}
        ListFooterComponent={<PagedListFooter list={list} />}
      />
    </View>
  );
}
