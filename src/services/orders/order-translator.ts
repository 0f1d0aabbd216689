import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { Order, Shipment } from '@/core/records';

type TranslationContext = [order: Pick<Order, 'cartMeta' | 'commerceChannel'>, shipment?: Shipment | null];

/**
 * Returns the variants of a translation key by dining mode, commerce channel, delivery type and courier,
 * starting with the most specific one.
 */
export function getTranslationKeys(key: string, ...[order, shipment]: TranslationContext): string[] {
  const [mode, channel, type, courier] = [
    order.cartMeta?.diningMode,
    order.commerceChannel?.code,
    shipment?.deliveryType?.code,
    shipment?.courierService?.code,
  ].map((code) => camelCase(code ?? ''));
  const lastDotIndex = key.lastIndexOf('.');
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
    .map((codes) => [key.slice(0, lastDotIndex), ...codes, key.slice(lastDotIndex + 1)].join('.'));
}

const MISSING_TRANSLATION = '\0';

/**
 * Creates a `t` function that uses the most specific translation for an order and its shipment. The function
 * returns `undefined` if none of the keys has a translation.
 */
export const createOrderTranslator =
  (...context: TranslationContext) =>
  (keys: string | readonly string[], values?: Record<string, unknown>): string | undefined => {
    for (const key of [keys].flat().flatMap((baseKey) => getTranslationKeys(baseKey, ...context))) {
      // `t` returns an object if a variant of the key happens to match a group of translations. Skip these
      // variants.
      const text: unknown = t(key, { ...values, defaultValue: MISSING_TRANSLATION });
      if (typeof text === 'string' && text !== MISSING_TRANSLATION) return text;
    }
  };
