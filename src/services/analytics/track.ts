import { afterFirstScreen } from '@/core/first-screen';
import { logger } from '@/core/logger';
import type { AnalyticsService } from './analytics-service';

type Trackers = typeof AnalyticsService;

/**
 * Tracks an event without importing the analytics service: it is loaded, and queued events are sent, after
 * the first screen.
 */
export function track<Name extends keyof Trackers>(name: Name, ...given: Parameters<Trackers[Name]>) {
  afterFirstScreen
    .then(() => import('./analytics-service'))
    .then((module) => (module.AnalyticsService[name] as (...given: unknown[]) => void)(...given))
    .catch((failure) => logger.warn('The analytics service cannot be loaded', failure));
}
