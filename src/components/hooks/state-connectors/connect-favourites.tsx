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
  /** The ID of the colour option. */
  id: number;
  /** Whether the colour option is a favourite. Only used if the colour option isn't in the Redux store. */
  favourited?: boolean;
}

/** Returns whether a colour option is a favourite, or `undefined` if it isn't in the Redux store. */
const selectIsLiked = (state: ReturnType<typeof stateStore.getState>, id: number) => {
  const favourite = state.favourite.favourites.find(({ favourable }) => favourable?.id === id);
  return favourite && favourite.liked === true && !favourite.isRemoved;
};

/**
 * Connects a favourite button to the Redux store. A press adds the colour option to the favourites or removes
 * it.
 */
export function connectFavourites(Component: ComponentType<FavouriteProps>) {
  return function WithFavourite({ id, favourited = false, label, disabled, style }: ConnectedFavouriteProps) {
    const navigator = useNavigator();
    const isLiked = useAppSelector((state) => selectIsLiked(state, id)) ?? favourited;
    // Show the new state without waiting for the server. Store the ID with the state, because lists reuse
    // their rows for other items.
    const [optimisticState, setOptimisticState] = useState<{ id: number; liked: boolean }>();
    const [toggleLiked] = useAction(async () => {
      setOptimisticState({ id, liked: !isLiked });
      try {
        if (isLiked) {
          const { favourite } = await deleteFavourite({ id });
          stateStore.dispatch(removeFavouriteAction(favourite));
        } else {
          const { favourite } = await createFavourite({ id });
          stateStore.dispatch(setFavouriteAction(favourite));
        }
      } finally {
        setOptimisticState(undefined);
      }
    });
    const handlePress = () => {
      if (stateStore.getState().userProfile.user.isLoggedIn) toggleLiked();
      else navigator.navigate('LoginRegisterModal');
    };
    const isFavourited = optimisticState && optimisticState.id === id ? optimisticState.liked : isLiked;
    return (
      <Component
        favourited={isFavourited}
        label={label}
        disabled={disabled}
        style={style}
        onPress={handlePress}
      />
    );
  };
}
