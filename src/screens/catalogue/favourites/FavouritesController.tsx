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
  /** The likes and dislikes in the store. */
  known: FavouriteState['favourites'];
  setFavouriteAction: (favourite: Favourite) => void;
}

export function FavouritesController({ known, setFavouriteAction }: FavouritesControllerProps) {
  const navigator = useNavigator();
  const list = usePagedList(
    'favourites',
    (scope) => rejectIfSessionExpired(fetchFavourites({}, scope), scope),
    {
      isShown: ({ favourable }) => Boolean(favourable),
      onPage(favourites) {
        for (const { id, liked, favourable } of favourites) {
          if (liked && favourable)
            setFavouriteAction({ id, liked, favourable: { id: favourable.id, type: favourable.type } });
        }
      },
    },
  );

  // Reloads on return if something was liked on another screen meanwhile.
  const isFocused = useIsFocused();
  const seen = useRef(known);
  const isInFront = useRef(isFocused);
  useEffect(() => {
    const isNew = ({ id, liked, isRemoved }: (typeof known)[number]) =>
      liked &&
      !isRemoved &&
      ![...list.items, ...seen.current.filter((old) => !old.isRemoved)].some((old) => old.id === id);
    if (isFocused && !isInFront.current && known.some(isNew)) list.refresh();
    if (isFocused) seen.current = known;
    isInFront.current = isFocused;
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
