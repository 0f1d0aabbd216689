import { useCallback, useRef } from 'react';
import { useRequest } from '@/components/hooks/request';
import { useOnForeground } from '@/components/hooks/use-foreground';
import { useStableCallback } from '@/components/hooks/use-stable-callback';
import { useFocusEffect, useNavigator } from '@/core/navigator';
import { isRecent } from '@/helpers/utils';
import { connectivity } from '@/platform/connectivity';
import { locate } from '@/platform/location';
import type { Position } from '@/platform/location/types';

/** Milliseconds after which the customer may be somewhere else. */
const MAX_POSITION_AGE = 10 * 60_000;
/**
 * Metres that the customer has to move before the stores are sorted again. Indoors and between tall buildings,
 * two measurements at the same place can differ by more than 100 metres.
 */
const MIN_DISTANCE = 200;
const METRES_PER_DEGREE = 111_000;

/** Returns the distance in metres, which is only accurate for nearby positions. */
function getDistance(from: Position, to: Position) {
  const longitudeScale = Math.cos((from.latitude * Math.PI) / 180);
  return (
    METRES_PER_DEGREE *
    Math.hypot(to.latitude - from.latitude, (to.longitude - from.longitude) * longitudeScale)
  );
}

/**
 * Returns the customer's position, which is `undefined` if it is unavailable. Updates an outdated position when
 * the customer returns to the app or to the screen, because tabs stay open for days.
 */
export function usePosition() {
  const navigator = useNavigator();
  const positionRef = useRef<Position>(undefined);
  const { status, data, revalidate } = useRequest(async () => {
    const result = await locate();
    const previousPosition = positionRef.current;
    // Keep the previous position if the phone can't find a new one, for example in the underground.
    if (
      typeof result === 'object' &&
      (!previousPosition || getDistance(previousPosition, result) > MIN_DISTANCE)
    )
      positionRef.current = result;
    return positionRef.current;
  });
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
  return { position: data, isLocating: status === 'loading' };
}
