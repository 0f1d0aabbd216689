import { logger } from '@/core/logger';
import { trackScreenView } from './trackers/screen-view';
import * as serverTrackers from './trackers/server-trackers';
import * as thirdPartyTrackers from './trackers/third-party-trackers';

/**
 * Wraps a tracker so that it logs errors instead of throwing them. Failed tracking must not affect the
 * caller.
 */
const catchErrors =
  <Args extends unknown[]>(tracker: (...args: Args) => void) =>
  (...args: Args) => {
    try {
      tracker(...args);
    } catch (failure) {
      logger.warn('Failed to track an event', failure);
    }
  };

const trackers = { ...serverTrackers, ...thirdPartyTrackers, trackScreenView };

/** Tracks customer events. Its functions never throw. */
export const AnalyticsService = Object.fromEntries(
  Object.entries(trackers).map(([name, tracker]) => [name, catchErrors(tracker as () => void)]),
) as typeof trackers;
