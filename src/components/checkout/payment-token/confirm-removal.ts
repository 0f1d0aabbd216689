import { deletePaymentProviderToken } from '@/api/endpoints/payments';
import { isNotFound } from '@/core/api-error';
import { t } from '@/core/locale';
import type { Navigator } from '@/core/navigator';
import type { PaymentProviderToken } from '@/core/records';
import { escapeHtml } from '@/helpers/html';
import { showInfoDialog } from '../payment-steps/info-dialog';

export const cardName = ({ cardType, formattedCardNumber }: PaymentProviderToken) =>
  [cardType, formattedCardNumber].filter(Boolean).join(' ');

/** A card that the server no longer knows was removed by an earlier try, whose reply was lost. */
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
    html: escapeHtml(cardName(token)),
    button: t('screens.checkoutPayment.removePaymentTokenDialog.button'),
  });
