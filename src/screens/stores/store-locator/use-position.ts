import { useCallback, useRef } from 'react';
import { useRequest } from '@/components/hooks/request';
import { useOnForeground } from '@/components/hooks/use-foreground';
import { useStableCallback } from '@/components/hooks/use-stable-callback';
import { useFocusEffect, useNavigator } from '@/core/navigator';
import { isRecent } from '@/helpers/utils';
import { connectivity } from '@/platform/connectivity';
import { locate } from '@/platform/location';

/** Milliseconds after which the customer may be somewhere else. */
const MAX_POSITION_AGE = 10 * 60_000;

/**
 * Returns the customer's position, which is `undefined` if it is unavailable. Updates an outdated position when
 * the customer returns to the app or to the screen, because tabs stay open for days.
 */
export function usePosition() {
  const navigator = useNavigator();
  const { status, data, revalidate } = useRequest(locate);
  const locatedAtRef = useRef(Date.now());
  const updatePosition = useStableCallback(async () => {
    if (isRecent(locatedAtRef.current, MAX_POSITION_AGE) || !navigator.isFocused()) return;
    // Skip this while offline. A new position reloads the stores, so an error message would replace them.
    if ((await connectivity.query()) === false) return;
    locatedAtRef.current = Date.now();
    await revalidate();
  });
  useOnForeground(updatePosition);
  useFocusEffect(useCallback(() => void updatePosition(), [updatePosition]));
  return { position: typeof data === 'object' ? data : undefined, isLocating: status === 'loading' };
}
