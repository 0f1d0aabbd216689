import { useIsFocused, useRouteName } from '@/core/navigator';

/** Returns whether the screen around the calling component is focused. Always true outside of screens. */
export function useIsScreenFocused() {
  const isFocused = useIsFocused();
  return useRouteName() === undefined || isFocused;
}
