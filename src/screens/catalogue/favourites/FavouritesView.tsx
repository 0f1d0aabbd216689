import { View } from 'react-native';
import { productGridStyles } from '@/components/catalogue/products-loading';
import { List } from '@/components/lists/list';
import { type PagedList, PagedListContent, PagedListFooter } from '@/components/lists/paged-list';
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
  return (
    <PagedListContent
      list={list}
      empty={{
        title: t('screens.favourites.emptyScreen.title'),
        buttons: [{ title: t('screens.favourites.emptyScreen.button'), onPress: onEmptyScreenDonePress }],
      }}
    >
      <View style={styles().screen}>
        <List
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
          refreshing={list.refreshing}
          onRefresh={list.refresh}
          onEndReached={list.onEndReached}
          onEndReachedThreshold={1}
          ListFooterComponent={<PagedListFooter list={list} />}
        />
      </View>
    </PagedListContent>
  );
}
