import { setFavouriteAction } from '@/core/actions';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useFollowSettings } from '@/core/store/follow';
import { FavouritesController } from './FavouritesController';

export function FavouritesContainer() {
  const dispatch = useAppDispatch();
  const known = useAppSelector(({ favourite }) => favourite.favourites);
  useFollowSettings();
  return (
    <FavouritesController
      known={known}
      setFavouriteAction={(favourite) => dispatch(setFavouriteAction(favourite))}
    />
  );
}
