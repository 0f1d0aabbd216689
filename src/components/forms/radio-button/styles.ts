/*
 * Styles the radio button's circle and dot. Selecting it widens the border inwards from 1.5 to 7,
 * so the circle stays 18 wide and nothing around it moves.
 */
import { color, createStyleFactory, showHitAreaInDevMode } from '@/theme';

export default createStyleFactory(({ selected, disabled }: { selected: boolean; disabled: boolean }) => ({
  touchable: { ...showHitAreaInDevMode() },
  marker: {
    width: 18,
    height: 18,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    opacity: disabled ? 0.5 : 1,
    borderWidth: selected ? 7 : 1.5,
    borderColor: color(selected ? 'input.default.fill' : 'input.default.border'),
  },
  dot: {
    width: 6,
    height: 6,
    borderRadius: 5.5,
    backgroundColor: selected ? color('input.default.filledIcon') : 'transparent',
  },
}));
