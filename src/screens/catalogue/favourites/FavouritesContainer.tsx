import { setFavouriteAction } from '@/core/actions';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { FavouritesController } from './FavouritesController';

export function FavouritesContainer() {
  const dispatch = useAppDispatch();
  const known = useAppSelector(({ favourite }) => favourite.favourites);
  return (
    <FavouritesController
      known={known}
      setFavouriteAction={(favourite) => dispatch(setFavouriteAction(favourite))}
    />
  );
}
