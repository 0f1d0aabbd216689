/*
 * Defines two payment modules for cards, one for entering a card and one for paying with a saved
 * token. Each expands a single provider from the server into rows for the payment list, and the
 * extra parameters on a row say what its payment has to send. Both build their request options
 * with the same function and differ in mode and theme key.
 */
import { addFormattedCardNumber } from '@/api/endpoints/payments';
import { t } from '@/core/locale';
import { SystemSettingService } from '@/core/settings';
import type { PaymentProviderModule } from '../provider-module';

const CARD_PROVIDER_TYPE = 'cybersource___cybs_vm';
const sectionKey = 'cybs_vm';

function createPaymentRequestOptions(mode: string, themeKey: string) {
  const appUrl = SystemSettingService.get('frontend.app_url', '').replace(/^\/+|\/+$/g, '');
  const redirectUrl =
    SystemSettingService.getThemeConfig(`services.paymentService.${themeKey}.redirectUrl`, '') ||
    (appUrl && `${appUrl}/order/complete/`);
  // Without a URL the key is left out entirely rather than sent empty.
  return { mode, ...(redirectUrl && { redirectUrl }) };
}

export const CybersourceCardPaymentModule: PaymentProviderModule = {
  canMakePayment: () => true,
  getExtraPaymentRequestOptions: () => createPaymentRequestOptions('SA', 'cybersourceVm'),
  provider: CARD_PROVIDER_TYPE,
  getProviders: (provider) => [
    {
      ...provider,
      sectionKey,
      subtitle: t('screens.checkoutPayment.paymentMethodSection.names.add'),
      extraParams: { generatePaymentToken: true },
    },
    { ...provider, sectionKey, subtitle: t('screens.checkoutPayment.paymentMethodSection.names.oneTime') },
  ],
  useHtml: true,
};

export const CybersourceSavedCardPaymentModule: PaymentProviderModule = {
  canMakePayment: () => true,
  getExtraPaymentRequestOptions: () => createPaymentRequestOptions('TOKEN', 'cybersourceVmToken'),
  provider: 'cybersource___cybs_vm_token',
  parentProvider: CARD_PROVIDER_TYPE,
  // A removed row must match both the provider and the token. Without any tokens the provider
  // yields no rows.
  getProviders: (provider, removedRows = []) =>
    (provider.availablePaymentProviderTokens ?? [])
      .filter(
        (token) => !removedRows.some((row) => row.id === provider.id && row.paymentToken?.id === token.id),
      )
      .map((token) => ({
        ...provider,
        sectionKey,
        paymentToken: addFormattedCardNumber(token),
        extraParams: { paymentProviderTokenId: token.id },
      })),
  useHtml: true,
};
