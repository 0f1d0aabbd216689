/*
 * Renders the saved cards. The loading and failed states use the shared status view, while the
 * empty and filled states share one scroll view, so both can be refreshed.
 */
import { PaymentProviderTokenRow } from '@/components/checkout/payment-token/PaymentProviderTokenRow';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { type LoadingOrFailedProps, StatusView } from '@/components/feedback/status-view';
import { RefreshableScrollView, type RefreshProps } from '@/components/lists/refresh';
import { t } from '@/core/locale';
import type { PaymentProviderToken } from '@/core/records';
import styles from './styles';

/**
 * `RefreshProps` belongs only to the states that come after a successful load.
 */
export type PaymentProviderTokensViewProps =
  | LoadingOrFailedProps
  | ({ status: 'empty'; onBack: () => void } & RefreshProps)
  | ({
      status: 'ready';
      tokens: readonly PaymentProviderToken[];
      onRemoveItem: (token: PaymentProviderToken) => void;
    } & RefreshProps);

export function PaymentProviderTokensView(props: PaymentProviderTokensViewProps) {
  // Returning here narrows `props` to the two states that have `refreshing` and `onRefresh`, which
  // the scroll view below reads.
  if (props.status === 'loading' || props.status === 'failed') return <StatusView {...props} />;
  // For the empty state, `style` is `false`, which React Native ignores.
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
