/*
 * Loads the saved cards, shows them and removes a card after confirmation. The request's state
 * selects the view, and the empty and filled lists share the same refresh props. A removal changes
 * the loaded data locally and then reloads it in the background.
 */
import { fetchPaymentProviderTokens } from '@/api/endpoints/payments';
import { confirmCardRemoval, removeCard } from '@/components/checkout/payment-token/confirm-removal';
import { useRecordAction } from '@/components/hooks/action';
import { useRequest } from '@/components/hooks/request';
import { useNavigator } from '@/core/navigator';
import type { PaymentProviderToken } from '@/core/records';
import { PaymentProviderTokensView } from './PaymentProviderTokensView';

/** Lists the customer's saved cards. The server sends all of them in one response, so there is no paging. */
export function PaymentProviderTokensController() {
  const navigator = useNavigator();
  const cardsRequest = useRequest(
    async (scope) => (await fetchPaymentProviderTokens({}, scope)).paymentProviderTokens,
  );
  const [removeAndRevalidate, isRemoving] = useRecordAction(async (card: PaymentProviderToken) => {
    // If this fails, the lines below don't run and the card stays in the list.
    await removeCard(card);
    // Remove the card from the list immediately, because the reload may fail.
    cardsRequest.setData((tokens) => tokens.filter(({ id }) => id !== card.id));
    // Not awaited, so the loading view doesn't last until the reload has finished.
    void cardsRequest.revalidate();
  }, cardsRequest.revalidate);

  // The loading view replaces the list during a removal, so no second removal can be started from
  // it.
  if (cardsRequest.status === 'loading' || isRemoving) return <PaymentProviderTokensView status="loading" />;
  if (cardsRequest.status === 'failed') {
    return (
      <PaymentProviderTokensView
        status="failed"
        failure={cardsRequest.failure}
        onRetry={cardsRequest.reload}
      />
    );
  }
  const refreshProps = { refreshing: cardsRequest.refreshing, onRefresh: cardsRequest.refresh };
  if (!cardsRequest.data.length)
    return <PaymentProviderTokensView status="empty" {...refreshProps} onBack={navigator.back} />;
  return (
    <PaymentProviderTokensView
      status="ready"
      {...refreshProps}
      tokens={cardsRequest.data}
      onRemoveItem={async (token) => {
        if (await confirmCardRemoval(navigator, token)) await removeAndRevalidate(token);
      }}
    />
  );
}
