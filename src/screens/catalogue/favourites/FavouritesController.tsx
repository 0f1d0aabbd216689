import { useEffect, useRef } from 'react';
import { fetchFavourites } from '@/api/endpoints/favourites';
import { usePagedList } from '@/components/lists/paged-list';
import { useIsFocused, useNavigator } from '@/core/navigator';
import { OrderMethodService } from '@/core/order-method';
import type { Favourite } from '@/core/records';
import type { FavouriteState } from '@/core/store/favourite';
import { rejectIfSessionExpired } from '@/services/account/member';
import { FavouritesView } from './FavouritesView';

interface FavouritesControllerProps {
  /** The favourites in the Redux store, including those that the customer has removed. */
  savedFavourites: FavouriteState['favourites'];
  setFavouriteAction: (favourite: Favourite) => void;
}

export function FavouritesController({ savedFavourites, setFavouriteAction }: FavouritesControllerProps) {
  const navigator = useNavigator();
  const list = usePagedList(
    'favourites',
    (scope) => rejectIfSessionExpired(fetchFavourites({}, scope), scope),
    {
      isVisible: ({ favourable }) => Boolean(favourable),
      onPage(favourites) {
        for (const { id, liked, favourable } of favourites) {
          if (liked && favourable)
            setFavouriteAction({ id, liked, favourable: { id: favourable.id, type: favourable.type } });
        }
      },
    },
  );

  // Refresh the list when the customer returns after adding a favourite on another screen.
  const isFocused = useIsFocused();
  const lastSeenFavouritesRef = useRef(savedFavourites);
  const wasFocusedRef = useRef(isFocused);
  useEffect(() => {
    const isNewFavourite = ({ id, liked, isRemoved }: (typeof savedFavourites)[number]) =>
      liked &&
      !isRemoved &&
      ![...list.items, ...lastSeenFavouritesRef.current.filter((item) => !item.isRemoved)].some(
        (item) => item.id === id,
      );
    if (isFocused && !wasFocusedRef.current && savedFavourites.some(isNewFavourite)) list.refresh();
    if (isFocused) lastSeenFavouritesRef.current = savedFavourites;
    wasFocusedRef.current = isFocused;
  });

  return (
    <FavouritesView
      list={list}
      onPressItem={(colorOption) =>
        navigator.navigate('ProductDetail', {
          productId: colorOption.product?.id,
          colorOptionId: colorOption.id,
          sku: { colorOption, product: colorOption.product },
        })
      }
      onEmptyScreenDonePress={() =>
        navigator.navigate(OrderMethodService.isValid() ? 'ShopHome' : 'OrderMethodModal')
      }
    />
  );
}
