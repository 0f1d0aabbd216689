/*
 * Connects the guide flag in the store to the controller. A missing flag counts as true, so the
 * guide appears until a stored value turns it off.
 */
import { SET_SHOW_DISCOVER_USER_GUIDE } from '@/core/action-types';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { DiscoverController } from './DiscoverController';

export function DiscoverContainer() {
  const dispatch = useAppDispatch();
  const showDiscoverUserGuide = useAppSelector(({ config }) => config.showDiscoverUserGuide ?? true);
  return (
    <DiscoverController
      showDiscoverUserGuide={showDiscoverUserGuide}
      setShowDiscoverUserGuideAction={({ showDiscoverUserGuide: payload }) =>
        dispatch({ type: SET_SHOW_DISCOVER_USER_GUIDE, payload })
      }
    />
  );
}
