import { t } from '@/core/locale';
import type { Navigator } from '@/core/navigator';
import type { PaymentProviderToken } from '@/core/records';
import { escapeHtml } from '@/helpers/html';
import { confirmInfo } from '../payment-steps/confirm-dialog';

export const cardName = ({ cardType, formattedCardNumber }: PaymentProviderToken) =>
  [cardType, formattedCardNumber].filter(Boolean).join(' ');

export const confirmCardRemoval = (navigator: Navigator, token: PaymentProviderToken) =>
  confirmInfo(navigator, {
    title: t('navigation.removePaymentToken.title'),
    html: escapeHtml(cardName(token)),
    button: t('screens.checkoutPayment.removePaymentTokenDialog.button'),
  });
