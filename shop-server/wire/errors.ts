import { defineText, type Text } from './text';

const errorMessageByCode: Record<number, Text> = {
  401: defineText('Please sign in again.', '請重新登入。'),
  404: defineText('This could not be found.', '找不到相關資料。'),
  422: defineText('Please check what you entered.', '請檢查您輸入的資料。'),
  500: defineText(
    'Something went wrong on our side. Please try again later.',
    '系統暫時出現問題，請稍後再試。',
  ),
  10003: defineText('This is not a valid phone number.', '電話號碼格式不正確。'),
  10004: defineText(
    'A code was sent a moment ago. Please wait before you ask for another.',
    '驗證碼剛剛已發出，請稍候再試。',
  ),
  10007: defineText(
    'A code was sent a moment ago. Please wait before you ask for another.',
    '驗證碼剛剛已發出，請稍候再試。',
  ),
  10010: defineText('A required field is missing.', '請填寫所有必填欄位。'),
  10011: defineText('This e-mail code is wrong or has expired.', '電郵驗證碼不正確或已過期。'),
  10012: defineText('This SMS code is wrong or has expired.', '短訊驗證碼不正確或已過期。'),
  20009: defineText('Please sign in to order at this table.', '請先登入，再於此枱點餐。'),
  20302: defineText('An order of this cart awaits its payment.', '此購物車有訂單正等待付款。'),
  20400: defineText('This coupon has been used.', '優惠券已使用。'),
  20401: defineText('This coupon has expired.', '優惠券已過期。'),
  20402: defineText('This coupon cannot be used yet.', '優惠券尚未生效。'),
  20403: defineText('We do not know this coupon.', '找不到此優惠券。'),
  20404: defineText('This coupon does not apply to this way of ordering.', '優惠券不適用於此訂購方式。'),
  20405: defineText(
    'This coupon cannot be combined with one already applied.',
    '優惠券不能與已套用的優惠同時使用。',
  ),
  20500: defineText('This item is not on sale.', '此貨品並未出售。'),
  20603: defineText('Please choose a delivery address.', '請選擇送貨地址。'),
  20604: defineText('Please choose a delivery service.', '請選擇送貨服務。'),
  20612: defineText('Please choose a delivery date.', '請選擇送貨日期。'),
  20614: defineText('Please choose a delivery time.', '請選擇送貨時段。'),
  20615: defineText('Please choose a store.', '請選擇分店。'),
  20704: defineText('There is not enough stock.', '存貨不足。'),
  20706: defineText('Please sign in to check out.', '請先登入再結賬。'),
  21014: defineText('The order of this table must be claimed first.', '請先領取此枱的訂單。'),
  21015: defineText('This cart is closed.', '此購物車已關閉。'),
  30102: defineText('Prices have changed. Please look at your cart again.', '價錢已更新，請再次查看購物車。'),
  30103: defineText('The cart is empty.', '購物車是空的。'),
  30202: defineText('This store takes no orders at the moment.', '此分店暫停接受訂單。'),
  40003: defineText('There is no account with this e-mail address.', '沒有使用此電郵地址的賬戶。'),
  40007: defineText('This password is wrong.', '密碼不正確。'),
  70014: defineText('This order belongs to another member.', '此訂單屬於另一位會員。'),
  70017: defineText(
    'This order cannot be claimed yet. Please try again later.',
    '此訂單暫時未能領取，請稍後再試。',
  ),
  70018: defineText('This order has not arrived in our system yet.', '此訂單尚未匯入系統。'),
  120101: defineText('We do not know this code.', '找不到此優惠碼。'),
  120111: defineText('This coupon has been shared already.', '優惠券已經分享。'),
};

export const getErrorMessage = (code: number): Text =>
  errorMessageByCode[code] ?? (errorMessageByCode[422] as Text);

/** Error messages by record name and field name. */
export type FieldErrors = Record<string, Record<string, Text>>;

interface ErrorDetails {
  message?: Text;
  fieldErrors?: FieldErrors;
  /** The rejected records, such as carts or coupon tokens. */
  recordErrors?: { errorCode: number; message?: Text; type: string; id: string | number }[];
  /** The rejected actions of a batch request. */
  actionErrors?: { errorCode: number; message?: Text; actionParams: { actionType?: string } }[];
  /** What the app should do next, such as "ACTION_USER_REGISTER". */
  actions?: string[];
  status?: number;
}

/** Thrown by handlers to reject a request. `sendError` turns it into a response. */
export class ErrorResponse extends Error {
  constructor(
    readonly code: number,
    readonly details: ErrorDetails = {},
  ) {
    super(`Rejected with error code ${code}`);
  }

  get status() {
    return this.details.status ?? (this.code === 401 || this.code === 404 ? this.code : 422);
  }

  body() {
    const { message, fieldErrors, recordErrors, actionErrors, actions } = this.details;
    const validationData = Object.entries(fieldErrors ?? {}).map(([record, errors]) => [
      record,
      { errors: mapValues(errors, (text) => ({ message: [text], fullMessage: [text] })) },
    ]);
    return {
      code: this.code,
      errors: [
        { type: 'general', message: message ?? getErrorMessage(this.code) },
        ...(validationData.length
          ? [{ type: 'validation_failed', data: Object.fromEntries(validationData) }]
          : []),
        ...(recordErrors ?? []).map(({ errorCode, message: customMessage, type, id }) => ({
          errorCode,
          message: customMessage ?? getErrorMessage(errorCode),
          source: { type, id },
        })),
      ],
      batchActionErrors: actionErrors?.map(({ errorCode, message: customMessage, actionParams }) => ({
        errorCode,
        message: customMessage ?? getErrorMessage(errorCode),
        source: { actionType: actionParams.actionType, actionParams },
      })),
      actions: actions?.map((code) => ({ code })),
    };
  }
}

const mapValues = <From, To>(record: Record<string, From>, convertValue: (value: From) => To) =>
  Object.fromEntries(Object.entries(record).map(([key, value]) => [key, convertValue(value)]));

export const createNotFoundError = () => new ErrorResponse(404);
