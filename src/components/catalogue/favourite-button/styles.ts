import { color, showHitAreaInDevMode, styleFactory } from '@/theme';

export default styleFactory(({ favourited }: { favourited: boolean }) => ({
  button: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    ...showHitAreaInDevMode(),
  },
  icon: { color: color(favourited ? 'favouriteButton.on' : 'favouriteButton.off') },
}));
