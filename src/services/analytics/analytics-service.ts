import { logger } from '@/core/logger';
import * as plain from './trackers/plain';
import { trackScreenView } from './trackers/screen-view';
import * as shop from './trackers/shop';

/** A failing tracker must never break its caller. */
const safely =
  <Given extends unknown[]>(tracker: (...given: Given) => void) =>
  (...given: Given) => {
    try {
      tracker(...given);
    } catch (failure) {
      logger.warn('An event cannot be told', failure);
    }
  };

const trackers = { ...plain, ...shop, trackScreenView };

/** The trackers of customer events, by name. */
export const AnalyticsService = Object.fromEntries(
  Object.entries(trackers).map(([name, tracker]) => [name, safely(tracker as () => void)]),
) as typeof trackers;
