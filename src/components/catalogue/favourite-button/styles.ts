/*
 * Gives the favourite button a fixed 44 by 44 box and colours its centred icon by the favourited
 * state.
 */
import { color, createStyleFactory, showHitAreaInDevMode } from '@/theme';

export default createStyleFactory(({ favourited }: { favourited: boolean }) => ({
  button: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    ...showHitAreaInDevMode(),
  },
  icon: { color: color(favourited ? 'favouriteButton.on' : 'favouriteButton.off') },
}));
