export const services = {
  orderService: {
    paymentProvider: {
      adyen: '信用卡',
      braintree: '信用卡',
      braintree_paypal: '信用卡',
      card_demo: '信用卡（測試）',
      cod: '貨到付款',
      cash: '現金',
      cheque: '支票',
      cybersource: '信用卡',
      bank: '銀行',
      credit_card: '信用卡',
      pay2go: '藍新金流',
      gmo_card: '信用卡',
      digibyte: 'Digibyte',
      litepaid: 'Litepaid',
      manual: '人工處理',
      mollie: 'Mollie',
      qtpay: 'Qtpay',
      alipay: '支付寶',
      wechat: '微信支付',
      qpos: 'Qpos',
      paypal: 'Paypal',
    },
    reservedPayment: {
      newebpay: {
        label: {
          PaymentProvider: '付款方式',
          Amt: '金額',
          PaymentType: '付款管道',
          ExpireDate: '繳費期限',
          BankCode: '銀行代碼',
          CodeNo: '轉入帳號',
          CVSCodeNoURI: '繳費 QR Code',
          Barcode1: '條碼 1',
          Barcode2: '條碼 2',
          Barcode3: '條碼 3',
          Barcode_1: '條碼 1',
          Barcode_2: '條碼 2',
          Barcode_3: '條碼 3',
        },
        paymentType: {
          VACC: 'ATM 轉帳',
          CVS: '超商代碼繳費',
          BARCODE: '超商條碼繳費',
        },
      },
      pay2go: {
        label: {
          PaymentProvider: '付款方式',
          Amt: '金額',
          PaymentType: '付款管道',
          ExpireDate: '繳費期限',
          BankCode: '銀行代碼',
          CodeNo: '轉入帳號',
          CVSCodeNoURI: '繳費 QR Code',
          Barcode1: '條碼 1',
          Barcode2: '條碼 2',
          Barcode3: '條碼 3',
          Barcode_1: '條碼 1',
          Barcode_2: '條碼 2',
          Barcode_3: '條碼 3',
        },
        paymentType: {
          VACC: 'ATM 轉帳',
          CVS: '超商代碼繳費',
          BARCODE: '超商條碼繳費',
        },
      },
    },
  },
  paymentService: {
    alipay: {
      alipay_error: '支付寶錯誤',
    },
  },
  accountService: {
    whatsappToken: {
      message: '傳送此訊息後，請點選以下連結完成驗證：',
    },
  },
  socialLoginService: {
    trackingRefused:
      '您必須允許追蹤，才能使用 Facebook 登入。您可以前往「設定」>「隱私權與安全性」>「追蹤」開啟。其他登入方式不需要此權限。',
  },
};
