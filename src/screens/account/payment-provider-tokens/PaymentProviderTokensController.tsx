import { fetchPaymentProviderTokens } from '@/api/endpoints/payments';
import { confirmCardRemoval, removeCard } from '@/components/checkout/payment-token/confirm-removal';
import { useRecordAction } from '@/components/hooks/action';
import { useRequest } from '@/components/hooks/request';
import { useNavigator } from '@/core/navigator';
import type { PaymentProviderToken } from '@/core/records';
import { PaymentProviderTokensView } from './PaymentProviderTokensView';

/** The customer's saved cards; the server sends them all at once. */
export function PaymentProviderTokensController() {
  const navigator = useNavigator();
  const cards = useRequest(
    async (scope) => (await fetchPaymentProviderTokens({}, scope)).paymentProviderTokens,
  );
  const [remove, isRemoving] = useRecordAction(async (card: PaymentProviderToken) => {
    await removeCard(card);
    // The card must not stay when the list cannot be loaded again.
    cards.setData((tokens) => tokens.filter(({ id }) => id !== card.id));
    void cards.revalidate();
  }, cards.revalidate);

  if (cards.status === 'loading' || isRemoving) return <PaymentProviderTokensView status="loading" />;
  if (cards.status === 'failed') {
    return <PaymentProviderTokensView status="failed" failure={cards.failure} onRetry={cards.reload} />;
  }
  const refresh = { refreshing: cards.refreshing, onRefresh: cards.refresh };
  if (!cards.data.length)
    return <PaymentProviderTokensView status="empty" {...refresh} onBack={navigator.back} />;
  return (
    <PaymentProviderTokensView
      status="ready"
      {...refresh}
      tokens={cards.data}
      onRemoveItem={async (token) => {
        if (await confirmCardRemoval(navigator, token)) await remove(token);
      }}
    />
  );
}
