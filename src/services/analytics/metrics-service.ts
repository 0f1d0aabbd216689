/*
 * Passes named events to the metric endpoint while the config switch is on; screen views take the
 * same path, with the screen name placed in the event data.
 */
import type { Query } from '@/api/client';
import { createMetric } from '@/api/endpoints/users';
import { __CONF__ } from '@/core/config';
import { logger } from '@/core/logger';

export interface MetricFields extends Query {
  eventData?: Query;
}

/** Sends analytics events to the shop's own server. */
export const MetricsService = {
  trackEvent(eventName: string, { eventData, ...extraParams }: MetricFields = {}) {
    // Null means switched off; a missing name gives undefined and a warning instead.
    if (!__CONF__['ANALYTICS.TARVEX.ENABLE']) return null;
    if (eventName) return createMetric({ eventName, eventData, extraParams });
    logger.warn('MetricAPI.track missing "eventName" param');
  },

  screenView(screen?: string, data: Query = {}) {
    if (screen) return MetricsService.trackEvent('screen_view', { eventData: { screen, ...data } });
    logger.warn('MetricAPI.screenView missing screen name');
  },
};
