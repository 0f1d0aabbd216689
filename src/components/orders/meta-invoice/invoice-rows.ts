import { toSnakeCaseKey } from '@/core/key-case';
import { t } from '@/core/locale';
import type { MetaDefinition, Order } from '@/core/records';

const INVOICE_FIELDS = [
  'twInvoiceType',
  'twInvoiceUniformSn',
  'twInvoiceTitle',
  'twInvoiceDonateName',
  'twInvoiceDonate',
  'twInvoiceElectronicMobileBarcode',
] as const;

/** Returns an order's e-invoice data as rows, with labels from the cart's meta definitions. */
export function getInvoiceRows(
  order: Pick<Order, 'cartMeta' | 'meta'>,
  metaDefinitions: readonly MetaDefinition[],
) {
  return INVOICE_FIELDS.flatMap((key) => {
    const storedValue: string | undefined = order.cartMeta?.[key] || order.meta?.[key];
    if (!storedValue) return [];
    const metaDefinition = metaDefinitions.find(
      ({ metaModelName, fieldKey }) => metaModelName === 'cart' && fieldKey === toSnakeCaseKey(key),
    );
    const enumItems =
      metaDefinition?.fieldType === 'enum' ? metaDefinition.metaDefinitionValueListItems : undefined;
    return {
      key,
      label: metaDefinition?.fieldName || t(`screens.orderDetail.metaInvoice.invoiceOptions.${key}`),
      value: enumItems?.find(({ value }) => value === storedValue)?.name || storedValue,
    };
  });
}
