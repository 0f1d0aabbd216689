/*
 * Defines which invoice fields exist and turns the form's values into a change of the cart's meta.
 * The form reads its initial values with `getInvoiceValues` and picks its inputs with
 * `getInvoiceFields`. `prepareInvoiceChange` uses the same field list for validation, so a field
 * that isn't shown can't block saving.
 */
import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import { logger } from '@/core/logger';
import type { Cart, DeliveryAddress, MetaDefinition } from '@/core/records';
import { formatAddress } from '@/helpers/address';
import type { InvoiceError } from '../checkout-rules';

/**
 * All meta keys that the invoice owns. A key missing here would be neither read from the cart nor
 * removed when the invoice type changes.
 */
const INVOICE_KEYS = [
  'tw_invoice_delivery_address_id',
  'tw_invoice_delivery_address_str',
  'tw_invoice_donate',
  'tw_invoice_electronic_mobile_barcode',
  'tw_invoice_title',
  'tw_invoice_type',
  'tw_invoice_uniform_sn',
] as const;

export type InvoiceKey = (typeof INVOICE_KEYS)[number];
export type InvoiceValues = Partial<Record<InvoiceKey, string>>;
export type DefinitionsByKey = Partial<Record<string, MetaDefinition>>;

/**
 * Each invoice key is in exactly one of the two parts: it is either written or removed.
 */
export interface InvoiceMetaChange {
  newMeta: Partial<Record<InvoiceKey, string | number>>;
  removeKeys: InvoiceKey[];
}

/** The fields of each invoice type, in the order in which they are validated. */
const FIELDS_BY_INVOICE_TYPE = new Map<string | undefined, InvoiceKey[]>([
  ['duplicate', []],
  ['triplicate', ['tw_invoice_uniform_sn', 'tw_invoice_title']],
  ['electronic_mobile_barcode', ['tw_invoice_electronic_mobile_barcode']],
  ['donate', ['tw_invoice_donate']],
]);

/**
 * Indexes the definitions by field key. If two definitions share a key, the last one wins.
 */
export const getEditableDefinitions = (definitions: MetaDefinition[]): DefinitionsByKey =>
  Object.fromEntries(
    definitions
      .filter(({ metaModelName, editable }) => metaModelName === 'cart' && editable)
      .map((definition) => [definition.fieldKey, definition]),
  );

/**
 * An unset or unknown type has no fields. For "triplicate" with a definition for the title only,
 * the result is just `tw_invoice_title`.
 */
export const getInvoiceFields = (invoiceType: string | undefined, definitions: DefinitionsByKey) =>
  (FIELDS_BY_INVOICE_TYPE.get(invoiceType) ?? []).filter((key) => definitions[key]);

/**
 * The cart holds the keys in camel case, such as `twInvoiceType`, while the form and the saved
 * change use snake case. Numbers such as the address ID become strings, and missing values stay
 * undefined.
 */
export const getInvoiceValues = ({ meta }: Cart): InvoiceValues =>
  Object.fromEntries(INVOICE_KEYS.map((key) => [key, meta?.[camelCase(key)]?.toString()]));

export const formatInvoiceAddress = (address?: DeliveryAddress) =>
  formatAddress(address?.formattedAddressLines, ',');

/**
 * The pattern may match any part of the value: `\d{8}` also accepts nine digits. Only a pattern
 * with `^` and `$` checks the whole value.
 */
function matchesFormat(pattern: string, value: string) {
  try {
    return new RegExp(pattern).test(value);
  } catch {
    // If the regex is invalid in JavaScript, let the server validate the value.
    return true;
  }
}

const createRequiredFieldError = (type: InvoiceKey, field?: string | null): InvoiceError => ({
  type,
  message: t('screens.checkout.metaInvoice.isRequired', { field }),
});

/**
 * Returns the cart change to save, or the first validation error. Returns neither if the invoice type is
 * unknown.
 */
export function prepareInvoiceChange(
  values: InvoiceValues,
  address: DeliveryAddress,
  definitions: DefinitionsByKey,
): { error?: InvoiceError; change?: InvoiceMetaChange } {
  const invoiceType = values.tw_invoice_type;
  if (!invoiceType)
    return {
      error: createRequiredFieldError('tw_invoice_type', t('screens.checkout.metaInvoice.type.title')),
    };
  if (!FIELDS_BY_INVOICE_TYPE.has(invoiceType)) {
    logger.warn(`Unknown invoice type "${invoiceType}"`);
    return {};
  }
  const newMeta: InvoiceMetaChange['newMeta'] = {
    tw_invoice_type: invoiceType,
    tw_invoice_delivery_address_id: address.id,
    tw_invoice_delivery_address_str: formatInvoiceAddress(address),
  };
  // Stops at the first invalid field, so the customer sees one error at a time and nothing is
  // saved until all fields are valid.
  for (const key of getInvoiceFields(invoiceType, definitions)) {
    const value = values[key];
    const { fieldName, validateFormat, validateFormatErrorMessage } = definitions[key] ?? {};
    // A value of only spaces counts as missing. Other values are saved as typed, without trimming.
    if (!value?.trim()) return { error: createRequiredFieldError(key, fieldName) };
    if (!matchesFormat(validateFormat ?? '', value))
      return { error: { type: key, message: validateFormatErrorMessage ?? '' } };
    newMeta[key] = value;
  }
  // For "duplicate", only the type and the two address keys are written. The other four keys are
  // removed, so that no barcode or title from an earlier choice remains.
  return { change: { newMeta, removeKeys: INVOICE_KEYS.filter((key) => !(key in newMeta)) } };
}
