import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import { logger } from '@/core/logger';
import type { Cart, DeliveryAddress, MetaDefinition } from '@/core/records';
import { formatAddress } from '@/helpers/address';
import type { InvoiceError } from '../checkout-rules';

const KEYS = [
  'tw_invoice_delivery_address_id',
  'tw_invoice_delivery_address_str',
  'tw_invoice_donate',
  'tw_invoice_electronic_mobile_barcode',
  'tw_invoice_title',
  'tw_invoice_type',
  'tw_invoice_uniform_sn',
] as const;

export type InvoiceKey = (typeof KEYS)[number];
export type InvoiceValues = Partial<Record<InvoiceKey, string>>;
export type Definitions = Partial<Record<string, MetaDefinition>>;

export interface MetaChange {
  newMeta: Partial<Record<InvoiceKey, string | number>>;
  removeKeys: InvoiceKey[];
}

/** The fields of each kind of invoice, in the order in which they are checked. */
const FIELDS = new Map<string | undefined, InvoiceKey[]>([
  ['duplicate', []],
  ['triplicate', ['tw_invoice_uniform_sn', 'tw_invoice_title']],
  ['electronic_mobile_barcode', ['tw_invoice_electronic_mobile_barcode']],
  ['donate', ['tw_invoice_donate']],
]);

export const editableDefinitions = (all: MetaDefinition[]): Definitions =>
  Object.fromEntries(
    all
      .filter(({ metaModelName, editable }) => metaModelName === 'cart' && editable)
      .map((one) => [one.fieldKey, one]),
  );

export const fieldsOf = (kind: string | undefined, definitions: Definitions) =>
  (FIELDS.get(kind) ?? []).filter((key) => definitions[key]);

export const valuesOf = ({ meta }: Cart): InvoiceValues =>
  Object.fromEntries(KEYS.map((key) => [key, meta?.[camelCase(key)]?.toString()]));

export const addressText = (address?: DeliveryAddress) => formatAddress(address?.formattedAddressLines, ',');

function matches(pattern: string, value: string) {
  try {
    return new RegExp(pattern).test(value);
  } catch {
    // A pattern that only the server can read must not make the order impossible.
    return true;
  }
}

const isRequired = (type: InvoiceKey, field?: string | null): InvoiceError => ({
  type,
  message: t('screens.checkout.metaInvoice.isRequired', { field }),
});

/** What to write for the entries, or their first error. An unknown kind gives neither. */
export function submissionOf(
  values: InvoiceValues,
  address: DeliveryAddress,
  definitions: Definitions,
): { error?: InvoiceError; change?: MetaChange } {
  const kind = values.tw_invoice_type;
  if (!kind) return { error: isRequired('tw_invoice_type', t('screens.checkout.metaInvoice.type.title')) };
  if (!FIELDS.has(kind)) {
    logger.warn(`Unknown kind of invoice "${kind}"`);
    return {};
  }
  const newMeta: MetaChange['newMeta'] = {
    tw_invoice_type: kind,
    tw_invoice_delivery_address_id: address.id,
    tw_invoice_delivery_address_str: addressText(address),
  };
  for (const key of fieldsOf(kind, definitions)) {
    const value = values[key];
    const { fieldName, validateFormat, validateFormatErrorMessage } = definitions[key] ?? {};
    if (!value?.trim()) return { error: isRequired(key, fieldName) };
    if (!matches(validateFormat ?? '', value))
      return { error: { type: key, message: validateFormatErrorMessage ?? '' } };
    newMeta[key] = value;
  }
  return { change: { newMeta, removeKeys: KEYS.filter((key) => !(key in newMeta)) } };
}
