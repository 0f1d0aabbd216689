import { isEmpty, isRecord } from '@/core/json';
import { camelCase } from '@/core/key-case';
import type { Json, Order, PaymentRequest } from '@/core/records';
import { isManualPayment } from '@/helpers/payment-providers';
import { PriceFormatService } from '../price-format-service';

export interface OfflineField {
  code: string;
  /** A translation key. */
  label: string;
  type: 'text' | 'qrcode';
  value: string;
}

export interface PaymentRow {
  id: number;
  method: string | null | undefined;
  statusCode: PaymentRequest['state'];
  amount: PaymentRequest['paidAmount'];
  extraData: { paymentType?: string; availableFields?: OfflineField[]; isManual?: boolean };
}

const OFFLINE_FIELDS_BY_PAYMENT_TYPE = new Map([
  ['VACC', ['PaymentType', 'BankCode', 'CodeNo', 'Amt', 'ExpireDate']],
  ['CVS', ['PaymentType', 'Amt', 'ExpireDate', 'CodeNo']],
  ['BARCODE', ['PaymentType', 'Amt', 'ExpireDate', 'Barcode_1', 'Barcode_2', 'Barcode_3']],
]);

/**
 * Returns a function that reads an offline payment field. The server sends these fields either as a query
 * string or as a record. The API client has already converted the record's keys to camel case.
 */
function createFieldReader(params: Json): (code: string) => string {
  if (isRecord(params)) return (code) => String(params[camelCase(code)] ?? '');
  const searchParams = new URLSearchParams(typeof params === 'string' ? params : '');
  return (code) => searchParams.get(code) ?? '';
}

function getOfflineInstructions(
  { provider, paymentProvider, paymentData }: PaymentRequest,
  currencyCode: Order['currencyCode'],
): PaymentRow['extraData'] {
  const { newebpayOfflineParams, pay2GoOfflineParams } = paymentData ?? {};
  const readField = createFieldReader(
    isEmpty(newebpayOfflineParams) ? pay2GoOfflineParams : newebpayOfflineParams,
  );
  const paymentType = readField('PaymentType');
  const keyPrefix = `services.orderService.reservedPayment.${provider}`;
  const availableFields = OFFLINE_FIELDS_BY_PAYMENT_TYPE.get(paymentType)?.map((code): OfflineField => {
    const value = readField(code);
    return {
      code,
      label: code === 'PaymentType' ? `${keyPrefix}.paymentType.${value}` : `${keyPrefix}.label.${code}`,
      type: code === 'CodeNo' && paymentType === 'CVS' ? 'qrcode' : 'text',
      value: code === 'Amt' ? PriceFormatService.f(value, { code: currencyCode }) : value,
    };
  });
  return availableFields
    ? { paymentType, availableFields }
    : { isManual: isManualPayment(paymentProvider ?? {}) };
}

/**
 * Returns one row per payment request. For a reserved order, the rows contain instructions for paying
 * offline.
 */
export const getPaymentInfo = (
  order?: Pick<Order, 'state' | 'paymentRequests' | 'currencyCode'> | null,
): PaymentRow[] =>
  (order?.paymentRequests ?? []).map((request) => ({
    id: request.id,
    method: request.providerComputedName || request.provider,
    statusCode: request.state,
    amount: request.paidAmount,
    extraData: order?.state === 'reserved' ? getOfflineInstructions(request, order.currencyCode) : {},
  }));

export function getPaymentType({
  providerPaymentType: type,
  providerComputedName,
}: Pick<PaymentRequest, 'providerPaymentType' | 'providerComputedName'>) {
  const name = providerComputedName ?? '';
  if (type === 'VISA' || /visa/i.test(name)) return 'visa';
  if (type === 'MASTER' || /master/i.test(name)) return 'master';
  if (type === 'Apple Pay' || /apple pay/i.test(name)) return 'applePay';
  // The character class excludes "Cash Voucher" and "Cash on Delivery", which are separate payment methods.
  return /cash [^voucher]/i.test(name) ? 'cash' : null;
}
