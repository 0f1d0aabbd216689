import { useIsFocused, useRouteName } from '@/core/navigator';

/** Whether the layer's screen is in front. A layer outside the screens always is. */
export function useIsScreenFocused() {
  const isFocused = useIsFocused();
  return useRouteName() === undefined || isFocused;
}
