import { useRef } from 'react';
import { alertErrorMessage, handleErrorMsg } from '@/helpers/errors';
import { CheckoutService } from '@/services/checkout/checkout-service';
import type { InvoiceError } from './checkout-rules';
import type { InvoiceMetaChange } from './meta-invoice/invoice-rules';
import type { MetaInvoiceHandle } from './meta-invoice/MetaInvoiceController';
import type { CheckoutCart } from './use-checkout-cart';

/** Saves the e-invoice in the cart. Keeps the latest invoice error, which blocks the order. */
export function useInvoiceMeta({ updateCart }: CheckoutCart) {
  const invoiceFormRef = useRef<MetaInvoiceHandle>(null);
  const invoiceErrorRef = useRef<InvoiceError>(undefined);

  async function onAddCartMeta(change: InvoiceMetaChange) {
    const previousError = invoiceErrorRef.current;
    const updatedCart = await updateCart(
      'meta',
      ({ cartId }) => CheckoutService.addCartMeta({ cartId, ...change }),
      {
        onFailure(failure) {
          alertErrorMessage(failure);
          // Block the order, because the cart still has the previous invoice instead of the one on the
          // screen.
          invoiceErrorRef.current ??= { type: 'tw_invoice_type', message: handleErrorMsg(failure) };
        },
      },
    );
    // Keep an error that was reported in the meantime, because it belongs to newer input.
    if (updatedCart && invoiceErrorRef.current === previousError) invoiceErrorRef.current = undefined;
    return Boolean(updatedCart);
  }

  return {
    invoiceFormRef,
    invoiceErrorRef,
    onAddCartMeta,
    onMetaInvoiceError(error: InvoiceError) {
      invoiceErrorRef.current = error;
    },
  };
}
