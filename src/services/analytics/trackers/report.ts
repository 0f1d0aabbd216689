import { logger } from '@/core/logger';
import type { Json } from '@/core/records';
import { FirebaseAnalyticsService } from '../firebase-analytics-service';
import { type MetricFields, MetricsService } from '../metrics-service';

export const quietly = (sent: Promise<unknown> | null | undefined) =>
  sent?.catch((failure) => logger.debug('An event was not taken', failure));

export const toServer = (event: string, fields?: MetricFields) =>
  void quietly(MetricsService.trackEvent(event, fields));

export const toFirebase = (eventName: string, params: object) =>
  void quietly(FirebaseAnalyticsService.trackEvent({ eventName, params }));

/** The kiosk shopping list that the cart's items came from. */
export const databin = (slugName: unknown) => ({ databin: { slugName } });

export type Fields<Name extends string> = Partial<Record<Name, Json>>;

const LONGEST_CONTENT_ID = 100;

/** One code as it is, several as a list, cut after a whole code when it would be too long. */
export function toContentId(codes: readonly (string | null | undefined)[]) {
  const text = codes.length === 1 ? String(codes[0] ?? '') : JSON.stringify(codes);
  if (text.length <= LONGEST_CONTENT_ID) return text;
  const cut = text.slice(0, LONGEST_CONTENT_ID - 1);
  const end = text[cut.length] === ',' ? -1 : cut.lastIndexOf(',');
  return `${end < 0 ? cut : cut.slice(0, end)}]`;
}
