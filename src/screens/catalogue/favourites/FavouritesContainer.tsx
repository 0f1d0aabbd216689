import { setFavouriteAction } from '@/core/actions';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { FavouritesController } from './FavouritesController';

export function FavouritesContainer() {
  const dispatch = useAppDispatch();
  const savedFavourites = useAppSelector(({ favourite }) => favourite.favourites);
  return (
    <FavouritesController
      savedFavourites={savedFavourites}
      setFavouriteAction={(favourite) => dispatch(setFavouriteAction(favourite))}
    />
  );
}
