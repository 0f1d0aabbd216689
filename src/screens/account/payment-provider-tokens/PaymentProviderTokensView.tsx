import { PaymentProviderTokenRow } from '@/components/checkout/payment-token/PaymentProviderTokenRow';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { FailureView } from '@/components/feedback/failure-view';
import { LoadingView } from '@/components/feedback/loading-views';
import { RefreshableScrollView, type RefreshProps } from '@/components/lists/refresh';
import { t } from '@/core/locale';
import type { PaymentProviderToken } from '@/core/records';
import styles from './styles';

export type PaymentProviderTokensViewProps =
  | { status: 'loading' }
  | { status: 'failed'; failure: unknown; onRetry: () => void }
  | ({ status: 'empty'; onBack: () => void } & RefreshProps)
  | ({
      status: 'ready';
      tokens: readonly PaymentProviderToken[];
      onRemoveItem: (token: PaymentProviderToken) => void;
    } & RefreshProps);

export function PaymentProviderTokensView(props: PaymentProviderTokensViewProps) {
  if (props.status === 'loading') return <LoadingView />;
  if (props.status === 'failed') return <FailureView failure={props.failure} onRetry={props.onRetry} />;
  return (
    <RefreshableScrollView
      refreshing={props.refreshing}
      onRefresh={props.onRefresh}
      style={props.status === 'ready' && styles().list}
      contentContainerStyle={styles().content}
    >
      {props.status === 'empty' ? (
        <EmptyScreen
          title={t('screens.paymentProviderTokens.emptyScreen.title')}
          buttons={[
            { title: t('screens.paymentProviderTokens.emptyScreen.button'), onPress: () => props.onBack() },
          ]}
        />
      ) : (
        props.tokens.map((token) => (
          <PaymentProviderTokenRow
            key={token.id}
            paymentProviderToken={token}
            onRemove={() => props.onRemoveItem(token)}
          />
        ))
      )}
    </RefreshableScrollView>
  );
}
