import { toSnakeCaseKey } from '@/core/key-case';
import { t } from '@/core/locale';
import type { MetaDefinition, Order } from '@/core/records';

const KEYS = [
  'twInvoiceType',
  'twInvoiceUniformSn',
  'twInvoiceTitle',
  'twInvoiceDonateName',
  'twInvoiceDonate',
  'twInvoiceElectronicMobileBarcode',
] as const;

/** The e-invoice data of an order, named as the cart's meta definitions name them. */
export function getInvoiceRows(
  order: Pick<Order, 'cartMeta' | 'meta'>,
  definitions: readonly MetaDefinition[],
) {
  return KEYS.flatMap((key) => {
    const stored: string | undefined = order.cartMeta?.[key] || order.meta?.[key];
    if (!stored) return [];
    const definition = definitions.find(
      ({ metaModelName, fieldKey }) => metaModelName === 'cart' && fieldKey === toSnakeCaseKey(key),
    );
    const items = definition?.fieldType === 'enum' ? definition.metaDefinitionValueListItems : undefined;
    return {
      key,
      label: definition?.fieldName || t(`screens.orderDetail.metaInvoice.invoiceOptions.${key}`),
      value: items?.find(({ value }) => value === stored)?.name || stored,
    };
  });
}
