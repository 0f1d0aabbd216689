import ExpoModulesCore
import PassKit

private let networks: [PKPaymentNetwork] = [.visa, .masterCard, .amex]

struct ApplePayRequest: Record {
  @Field var merchantId: String = ""
  @Field var amount: String = ""
  @Field var description: String = ""
  @Field var currencyCode: String = ""
  @Field var countryCode: String = ""
}

/// Shows the Apple Pay sheet and returns its payment token. The server needs this token, but Stripe's library doesn't
/// expose it.
public class ApplePayManager: Module {
  private var payment: ApplePayPayment?

  public func definition() -> ModuleDefinition {
    Name("ApplePayManager")

    Constant("canMakePayments") {
      PKPaymentAuthorizationController.canMakePayments()
    }

    Constant("canMakePaymentsUsingNetworks") {
      PKPaymentAuthorizationController.canMakePayments(usingNetworks: networks)
    }

    AsyncFunction("createPayment") { (request: ApplePayRequest, promise: Promise) in
      self.payment = ApplePayPayment(request, token: promise)
      self.payment?.present()
    }.runOnQueue(.main)

    AsyncFunction("paymentTokenProcessed") { (accepted: Bool, promise: Promise) in
      guard let payment = self.payment else {
        promise.resolve()
        return
      }
      payment.finish(accepted, closed: promise)
    }.runOnQueue(.main)
  }
}

/// A single payment. Removes each promise after settling it, so that it can't be settled twice.
private class ApplePayPayment: NSObject, PKPaymentAuthorizationControllerDelegate {
  private let controller: PKPaymentAuthorizationController
  private var token: Promise?
  private var closed: Promise?
  private var verdict: ((PKPaymentAuthorizationResult) -> Void)?

  init(_ order: ApplePayRequest, token: Promise) {
    let request = PKPaymentRequest()
    request.merchantIdentifier = order.merchantId
    request.merchantCapabilities = .threeDSecure
    request.supportedNetworks = networks
    request.countryCode = order.countryCode
    request.currencyCode = order.currencyCode
    let amount = NSDecimalNumber(string: order.amount, locale: Locale(identifier: "en_US_POSIX"))
    request.paymentSummaryItems = [PKPaymentSummaryItem(label: order.description, amount: amount)]
    self.controller = PKPaymentAuthorizationController(paymentRequest: request)
    self.token = token
    super.init()
    controller.delegate = self
  }

  func present() {
    controller.present { isShown in
      if isShown { return }
      DispatchQueue.main.async {
        self.token?.reject("NOT_SHOWN", "Apple Pay could not be opened.")
        self.token = nil
      }
    }
  }

  func finish(_ accepted: Bool, closed promise: Promise) {
    guard let report = verdict else {
      promise.resolve()
      return
    }
    verdict = nil
    closed = promise
    report(PKPaymentAuthorizationResult(status: accepted ? .success : .failure, errors: nil))
  }

  func paymentAuthorizationController(
    _ controller: PKPaymentAuthorizationController,
    didAuthorizePayment payment: PKPayment,
    handler completion: @escaping (PKPaymentAuthorizationResult) -> Void
  ) {
    // If the server rejects the first token, the sheet may let the customer try again. Reject this attempt, because
    // the app has stopped waiting for a token.
    guard let promise = token else {
      completion(PKPaymentAuthorizationResult(status: .failure, errors: nil))
      return
    }
    token = nil
    verdict = completion
    promise.resolve(payment.token.paymentData.base64EncodedString())
  }

  func paymentAuthorizationControllerDidFinish(_ controller: PKPaymentAuthorizationController) {
    verdict = nil
    controller.dismiss {
      DispatchQueue.main.async {
        self.token?.resolve()
        self.token = nil
        self.closed?.resolve()
        self.closed = nil
      }
    }
  }
}
