import { deletePaymentProviderToken } from '@/api/endpoints/payments';
import { isNotFound } from '@/core/api-error';
import { t } from '@/core/locale';
import type { Navigator } from '@/core/navigator';
import type { PaymentProviderToken } from '@/core/records';
import { escapeHtml } from '@/helpers/html';
import { showInfoDialog } from '../payment-steps/info-dialog';

export const getCardName = ({ cardType, formattedCardNumber }: PaymentProviderToken) =>
  [cardType, formattedCardNumber].filter(Boolean).join(' ');

/** Removes a saved card. Ignores "not found" errors, because an earlier attempt may have removed the card. */
export async function removeCard({ id }: PaymentProviderToken) {
  try {
    await deletePaymentProviderToken({ id });
  } catch (failure) {
    if (!isNotFound(failure)) throw failure;
  }
}

export const confirmCardRemoval = (navigator: Navigator, token: PaymentProviderToken) =>
  showInfoDialog(navigator, {
    title: t('navigation.removePaymentToken.title'),
    html: escapeHtml(getCardName(token)),
    button: t('screens.checkoutPayment.removePaymentTokenDialog.button'),
  });
