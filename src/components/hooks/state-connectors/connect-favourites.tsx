import { type ComponentType, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { createFavourite, deleteFavourite } from '@/api/endpoints/favourites';
import { useAction } from '@/components/hooks/action';
import { removeFavouriteAction, setFavouriteAction } from '@/core/actions';
import { useNavigator } from '@/core/navigator';
import { stateStore, useAppSelector } from '@/core/store';

interface FavouriteProps {
  favourited?: boolean;
  label?: string | null;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

export interface ConnectedFavouriteProps extends Omit<FavouriteProps, 'onPress'> {
  /** The id of the colour option. */
  id: number;
  /** Used while the store knows nothing about this id. */
  favourited?: boolean;
}

/** Whether a colour option is liked, or undefined when it has not been toggled since the app started. */
const likedIn = (state: ReturnType<typeof stateStore.getState>, id: number) => {
  const known = state.favourite.favourites.find(({ favourable }) => favourable?.id === id);
  return known && known.liked === true && !known.isRemoved;
};

/** Connects a heart to the store and likes or unlikes on a press. */
export function connectFavourites(Component: ComponentType<FavouriteProps>) {
  return function WithFavourite({ id, favourited = false, label, disabled, style }: ConnectedFavouriteProps) {
    const navigator = useNavigator();
    const isLiked = useAppSelector((state) => likedIn(state, id)) ?? favourited;
    // The optimistic state until the server answers; it holds the id because lists recycle their rows.
    const [wish, setWish] = useState<{ id: number; liked: boolean }>();
    const [change] = useAction(async () => {
      setWish({ id, liked: !isLiked });
      try {
        if (isLiked) {
          const { favourite } = await deleteFavourite({ id });
          stateStore.dispatch(removeFavouriteAction(favourite));
        } else {
          const { favourite } = await createFavourite({ id });
          stateStore.dispatch(setFavouriteAction(favourite));
        }
      } finally {
        setWish(undefined);
      }
    });
    const press = () => {
      if (stateStore.getState().userProfile.user.isLoggedIn) change();
      else navigator.navigate('LoginRegisterModal');
    };
    const isShown = wish && wish.id === id ? wish.liked : isLiked;
    return <Component favourited={isShown} label={label} disabled={disabled} style={style} onPress={press} />;
  };
}
