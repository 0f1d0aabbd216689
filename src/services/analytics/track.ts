import { afterFirstScreen } from '@/core/first-screen';
import { logger } from '@/core/logger';
import type { AnalyticsService } from './analytics-service';

type Trackers = typeof AnalyticsService;

/**
 * Tracks an event once the first screen is visible. Loads the analytics service lazily to keep the launch
 * fast.
 */
export function track<Name extends keyof Trackers>(name: Name, ...args: Parameters<Trackers[Name]>) {
  afterFirstScreen
    .then(() => import('./analytics-service'))
    .then((module) => (module.AnalyticsService[name] as (...args: unknown[]) => void)(...args))
    .catch((failure) => logger.warn('Failed to load the analytics service', failure));
}
