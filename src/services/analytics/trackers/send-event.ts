import { logger } from '@/core/logger';
import type { Json } from '@/core/records';
import { FirebaseAnalyticsService } from '../firebase-analytics-service';
import { type MetricFields, MetricsService } from '../metrics-service';

export const logIfRejected = (request: Promise<unknown> | null | undefined) =>
  request?.catch((failure) => logger.debug('Failed to send an event', failure));

export const sendToServer = (event: string, fields?: MetricFields) =>
  void logIfRejected(MetricsService.trackEvent(event, fields));

export const sendToFirebase = (eventName: string, params: object) =>
  void logIfRejected(FirebaseAnalyticsService.trackEvent({ eventName, params }));

/** Returns the `databin` field of an event, which identifies the kiosk shopping list that filled the cart. */
export const toDatabinField = (slugName: unknown) => ({ databin: { slugName } });

export type EventFields<Name extends string> = Partial<Record<Name, Json>>;

const MAX_CONTENT_ID_LENGTH = 100;

/**
 * Returns the content ID for Facebook: a single product code as it is, or several codes as a JSON array.
 * Drops the last codes if the array is too long.
 */
export function toContentId(codes: readonly (string | null | undefined)[]) {
  const contentId = codes.length === 1 ? String(codes[0] ?? '') : JSON.stringify(codes);
  if (contentId.length <= MAX_CONTENT_ID_LENGTH) return contentId;
  const truncatedId = contentId.slice(0, MAX_CONTENT_ID_LENGTH - 1);
  const endIndex = contentId[truncatedId.length] === ',' ? -1 : truncatedId.lastIndexOf(',');
  return `${endIndex < 0 ? truncatedId : truncatedId.slice(0, endIndex)}]`;
}
