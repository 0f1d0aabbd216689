import { Fragment } from 'react';
import { ScrollView, View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { PendingPaymentView } from '@/components/checkout/payment-steps/PendingPaymentView';
import { PaymentProviderTokenRow } from '@/components/checkout/payment-token/PaymentProviderTokenRow';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { LoadingView } from '@/components/feedback/loading-views';
import { Text } from '@/components/layout/text';
import { SectionHeader } from '@/components/lists/section-list/SectionHeader';
import { Icon } from '@/components/media/icon';
import { ImageBase64 } from '@/components/media/image-base64';
import { t } from '@/core/locale';
import { isManualPayment } from '@/helpers/payment-providers';
import { useWindow } from '@/platform/window';
import { groupPaymentMethods, type MethodRow } from './group-payment-methods';
import styles from './styles';

export type CheckoutPaymentViewProps =
  | { status: 'loading' }
  | { status: 'onDevice' | 'confirming'; onViewOrder: () => void }
  | { status: 'empty'; goBack: () => void }
  | {
      status: 'ready';
      methods: readonly MethodRow[];
      onSelectPayment: (row: MethodRow, isManual: boolean) => void;
      onRemovePaymentToken: (row: MethodRow) => void;
    };

export function CheckoutPaymentView(props: CheckoutPaymentViewProps) {
  switch (props.status) {
    case 'loading':
      return <LoadingView />;
    case 'onDevice':
      // Offer to open the order, in case the payment sheet never returns a result.
      return <PendingPaymentView key="sheet" isCoveredBySheet onViewOrder={props.onViewOrder} />;
    case 'confirming':
      return (
        <PendingPaymentView
          key="confirmation"
          message={t('screens.checkoutPayment.loadingView.paymentProcessing')}
          onViewOrder={props.onViewOrder}
        />
      );
    case 'empty':
      return (
        <EmptyScreen
          title={t('screens.checkoutPayment.emptyScreen.title')}
          subtitle={t('screens.checkoutPayment.emptyScreen.subtitle')}
          buttons={[{ title: t('screens.checkoutPayment.emptyScreen.button'), onPress: props.goBack }]}
        />
      );
    case 'ready':
      return <PaymentMethodList {...props} />;
  }
}

function PaymentMethodList({
  methods,
  onSelectPayment,
  onRemovePaymentToken,
}: Extract<CheckoutPaymentViewProps, { status: 'ready' }>) {
  const { bottom } = useWindow().insets;
  const renderRow = (row: MethodRow) => {
    const key = `${row.id} ${row.paymentToken?.id ?? row.subtitle}`;
    const onPress = () => onSelectPayment(row, isManualPayment(row));
    return row.paymentToken ? (
      <PaymentProviderTokenRow
        key={key}
        paymentProviderToken={row.paymentToken}
        onPress={onPress}
        onRemove={() => onRemovePaymentToken(row)}
      />
    ) : (
      <PaymentMethod key={key} row={row} onPress={onPress} />
    );
  };
  return (
    <ScrollView style={styles().screen} contentContainerStyle={{ paddingBottom: bottom }}>
      {groupPaymentMethods(methods).map(({ key, title, rows }) => (
        <Fragment key={key}>
          {title ? <SectionHeader title={title} /> : null}
          {rows.map(renderRow)}
        </Fragment>
      ))}
    </ScrollView>
  );
}

/** Shows a payment method's icon and name, or only its subtitle if the method belongs to a section. */
function PaymentMethod({ row, onPress }: { row: MethodRow; onPress: () => void }) {
  const sheet = styles();
  const isUngrouped = !row.sectionKey;
  const name = (isUngrouped ? row.name : row.subtitle) ?? '';
  return (
    <PressableView aria-label={name} onPress={onPress} activeOpacity={0.5} style={sheet.row}>
      {isUngrouped && (
        <View aria-hidden style={sheet.iconBox}>
          {row.iconDataUri ? (
            <ImageBase64 uri={row.iconDataUri} width={40} height={23} />
          ) : (
            <Icon name="PaymentIconCreditCard" width={30} height={23} />
          )}
        </View>
      )}
      <Text style={sheet.name}>{isUngrouped && row.displayMode === 'icon_only' ? '' : name}</Text>
      <Icon name="IconDisclosureRight" style={sheet.disclosureIcon} />
    </PressableView>
  );
}
