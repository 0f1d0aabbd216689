/**
 * Simplified Chinese labels for payment providers and payment instructions, plus a few messages
 * about payment, account and social login. Provider codes such as credit_card are lookup keys, so
 * they keep their snake_case spelling while the text may change; several codes deliberately
 * resolve to the same 信用卡 label. The newebpay and pay2go blocks hold identical label and
 * paymentType tables, so a wording change in one has to be repeated in the other to keep them
 * alike. Both Barcode1 and Barcode_1 spellings are keys with the same text, and dropping either
 * leaves that spelling without a label.
 */
export const services = {
  orderService: {
    paymentProvider: {
      adyen: '信用卡',
      braintree: '信用卡',
      braintree_paypal: '信用卡',
      card_demo: '信用卡（测试）',
      cod: '货到付款',
      cash: '现金',
      cheque: '支票',
      cybersource: '信用卡',
      bank: '银行',
      credit_card: '信用卡',
      pay2go: '蓝新金流',
      gmo_card: '信用卡',
      digibyte: 'Digibyte',
      litepaid: 'Litepaid',
      manual: '人工处理',
      mollie: 'Mollie',
      qtpay: 'Qtpay',
      alipay: '支付宝',
      wechat: '微信支付',
      qpos: 'Qpos',
      paypal: 'Paypal',
    },
    reservedPayment: {
      newebpay: {
        label: {
          PaymentProvider: '支付方式',
          Amt: '金额',
          PaymentType: '支付渠道',
          ExpireDate: '付款截止日期',
          BankCode: '银行代码',
          CodeNo: '收款账号',
          CVSCodeNoURI: '付款二维码',
          Barcode1: '条形码 1',
          Barcode2: '条形码 2',
          Barcode3: '条形码 3',
          Barcode_1: '条形码 1',
          Barcode_2: '条形码 2',
          Barcode_3: '条形码 3',
        },
        paymentType: {
          VACC: 'ATM 转账',
          CVS: '便利店付款',
          BARCODE: '条形码付款',
        },
      },
      pay2go: {
        label: {
          PaymentProvider: '支付方式',
          Amt: '金额',
          PaymentType: '支付渠道',
          ExpireDate: '付款截止日期',
          BankCode: '银行代码',
          CodeNo: '收款账号',
          CVSCodeNoURI: '付款二维码',
          Barcode1: '条形码 1',
          Barcode2: '条形码 2',
          Barcode3: '条形码 3',
          Barcode_1: '条形码 1',
          Barcode_2: '条形码 2',
          Barcode_3: '条形码 3',
        },
        paymentType: {
          VACC: 'ATM 转账',
          CVS: '便利店付款',
          BARCODE: '条形码付款',
        },
      },
    },
  },
  paymentService: {
    alipay: {
      alipay_error: '支付宝错误',
    },
  },
  accountService: {
    whatsappToken: {
      message: '发送此消息后，请点击以下链接完成验证：',
    },
  },
  socialLoginService: {
    trackingRefused:
      '只有允许跟踪后，才能使用 Facebook 登录。您可以前往“设置”>“隐私与安全性”>“跟踪”开启。其他登录方式无需此权限。',
  },
};
