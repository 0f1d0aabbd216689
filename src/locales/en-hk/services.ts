/**
 * Supplies English display text for payment, account and social sign-in services as one nested
 * constant, with no logic of its own. Payment labels are keyed by provider code, and several codes
 * share a label: adyen and cybersource both give 'Credit Card', so a label cannot be turned back
 * into its code. The newebpay and pay2go blocks hold identical text, so a wording change meant for
 * both has to be made twice. Barcode fields appear in two spellings, such as Barcode1 and
 * Barcode_1, and either key finds the same label. The WhatsApp message ends with a colon and a
 * space, so text appended to it needs no separator.
 */
export const services = {
  orderService: {
    paymentProvider: {
      adyen: 'Credit Card',
      braintree: 'Credit Card',
      braintree_paypal: 'Credit Card',
      card_demo: 'Card Demo',
      cod: 'Cash on Delivery',
      cash: 'Cash',
      cheque: 'Cheque',
      cybersource: 'Credit Card',
      bank: 'Bank',
      credit_card: 'Credit Card',
      pay2go: 'NewebPay',
      gmo_card: 'Credit Card',
      digibyte: 'Digibyte',
      litepaid: 'Litepaid',
      manual: 'Manual',
      mollie: 'Mollie',
      qtpay: 'Qtpay',
      alipay: 'Alipay',
      wechat: 'Wechat',
      qpos: 'Qpos',
      paypal: 'Paypal',
    },
    reservedPayment: {
      newebpay: {
        label: {
          PaymentProvider: 'Payment Method',
          Amt: 'Amount',
          PaymentType: 'Pay Via',
          ExpireDate: 'Expired Date',
          BankCode: 'Bank Account',
          CodeNo: 'Payment Code',
          CVSCodeNoURI: 'Payment QRCode',
          Barcode1: 'Barcode 1',
          Barcode2: 'Barcode 2',
          Barcode3: 'Barcode 3',
          Barcode_1: 'Barcode 1',
          Barcode_2: 'Barcode 2',
          Barcode_3: 'Barcode 3',
        },
        paymentType: {
          VACC: 'ATM Transferred',
          CVS: 'Paid in Convenience Stores',
          BARCODE: 'Paid Via Barcode',
        },
      },
      pay2go: {
        label: {
          PaymentProvider: 'Payment Method',
          Amt: 'Amount',
          PaymentType: 'Pay Via',
          ExpireDate: 'Expired Date',
          BankCode: 'Bank Account',
          CodeNo: 'Payment Code',
          CVSCodeNoURI: 'Payment QRCode',
          Barcode1: 'Barcode 1',
          Barcode2: 'Barcode 2',
          Barcode3: 'Barcode 3',
          Barcode_1: 'Barcode 1',
          Barcode_2: 'Barcode 2',
          Barcode_3: 'Barcode 3',
        },
        paymentType: {
          VACC: 'ATM Transferred',
          CVS: 'Paid in Convenience Stores',
          BARCODE: 'Paid Via Barcode',
        },
      },
    },
  },
  paymentService: {
    alipay: {
      alipay_error: 'Alipay Error',
    },
  },
  accountService: {
    whatsappToken: {
      message: 'To complete verification, please click the link below after sending this message: ',
    },
  },
  socialLoginService: {
    trackingRefused:
      'Facebook can sign you in only if you allow tracking. You can do so in Settings > Privacy & Security > Tracking. The other ways to sign in do not need it.',
  },
};
