import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { Order, Shipment } from '@/core/records';

type Context = [order: Pick<Order, 'cartMeta' | 'commerceChannel'>, shipment?: Shipment | null];

/** The variants of a key by dining mode, commerce channel, delivery type and courier, the most specific first. */
export function getTranslationKeys(key: string, ...[order, shipment]: Context): string[] {
  const [mode, channel, type, courier] = [
    order.cartMeta?.diningMode,
    order.commerceChannel?.code,
    shipment?.deliveryType?.code,
    shipment?.courierService?.code,
  ].map((code) => camelCase(code ?? ''));
  const lastDot = key.lastIndexOf('.');
  return [
    [mode],
    [channel, type, courier],
    [channel, courier],
    [channel, type],
    [type, courier],
    [courier],
    [type],
    [channel],
    [],
  ]
    .filter((codes) => codes.every(Boolean))
    .map((codes) => [key.slice(0, lastDot), ...codes, key.slice(lastDot + 1)].join('.'));
}

const MISSING = '\0';

/** A `t` for the texts of one shipment. It gives `undefined` when no variant of any of the keys has a text. */
export const createOrderTranslator =
  (...context: Context) =>
  (keys: string | readonly string[], values?: Record<string, unknown>): string | undefined => {
    for (const key of [keys].flat().flatMap((plain) => getTranslationKeys(plain, ...context))) {
      // A variant may hit a group of texts, which is no text.
      const text: unknown = t(key, { ...values, defaultValue: MISSING });
      if (typeof text === 'string' && text !== MISSING) return text;
    }
  };
