import { memo, useState } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { PriceTag } from '@/components/catalogue/price-tag';
import { Collapsible } from '@/components/layout/collapsible/Collapsible';
import { Text } from '@/components/layout/text';
import { Announcement } from '@/components/layout/text/Announcement';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import type { PaymentRequest } from '@/core/records';
import { OrderService } from '@/services/orders/order-service';
import type { SummaryAmounts } from '@/services/orders/price-summary';
import { PriceFormatService } from '@/services/price-format-service';
import { getPriceRows, type PriceRow, type RowDefinition } from './price-rows';
import styles from './styles';

export interface OrderTotalDetailProps {
  summary: SummaryAmounts;
  /** Completed payments are listed below the prices. Other payments are hidden. */
  paymentRequests?: readonly PaymentRequest[] | null;
  visibilityConfig?: readonly RowDefinition[] | null;
  showHeader?: boolean;
  /**
   * Whether screen readers announce a new total. Set this if the customer can change the total on the same
   * page.
   */
  announceChanges?: boolean;
  /** Whether the amounts are outdated because a change is still pending. */
  isOutdated?: boolean;
  headerStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

type CurrencyProps = { currencyCode: SummaryAmounts['currencyCode'] };

const labelOf = (code: string) => t(`ui.orderTotalDetail.priceSummary.${code}`, { defaultValue: '' });

/** The price summary of a cart or an order. */
export function OrderTotalDetail(props: OrderTotalDetailProps) {
  const { summary, paymentRequests, visibilityConfig, showHeader, headerStyle, style } = props;
  const { currencyCode } = summary;
  // Keep this state here instead of in the rows. While the summary omits a row, the row is unmounted and
  // would lose its state.
  const [collapsedRows, setCollapsedRows] = useState<Record<string, boolean>>({});

  const liveRegionProps = props.announceChanges && { 'aria-busy': props.isOutdated };
  const totalText = `${labelOf('total')} ${PriceFormatService.f(summary.total, { code: currencyCode })}`;

  return (
    <View {...liveRegionProps} style={[styles().container, style]}>
      {liveRegionProps && <Announcement changesOnly>{props.isOutdated ? '' : totalText}</Announcement>}
      {showHeader && (
        <Text role="heading" aria-level={2} style={[styles().title, headerStyle]}>
          {t('ui.orderTotalDetail.payment.title')}
        </Text>
      )}
      {getPriceRows(summary, visibilityConfig).map((row) =>
        row.entries ? (
          <ExpandableRow
            key={row.code}
            {...row}
            currencyCode={currencyCode}
            isCollapsed={Boolean(collapsedRows[row.code])}
            onToggle={() =>
              setCollapsedRows((previous) => ({ ...previous, [row.code]: !previous[row.code] }))
            }
          />
        ) : (
          <AmountRow key={row.code} {...row} currencyCode={currencyCode} />
        ),
      )}
      {paymentRequests
        ?.filter(({ state }) => state === 'completed')
        .map((request) => (
          <CompletedPaymentRow key={request.id} request={request} currencyCode={currencyCode} />
        ))}
    </View>
  );
}

const AmountRow = memo(function AmountRow({ code, amount, currencyCode }: PriceRow & CurrencyProps) {
  const valueStyle = [styles().value, code === 'total' && styles().grandTotal];
  return (
    <View style={styles().row}>
      <Text style={styles().label}>{labelOf(code)}</Text>
      <PriceTag
        align="right"
        style={styles().priceTag}
        {...(code === 'points'
          ? { sellLoyaltyPoints: amount, sellLoyaltyPointsOnlySellPricePlaceholder: '' }
          : { sellPrice: amount })}
        currencyCode={currencyCode}
        sellPriceTextStyle={valueStyle}
        sellLoyaltyPointsTextStyle={valueStyle}
      />
    </View>
  );
});

function ExpandableRow(props: PriceRow & CurrencyProps & { isCollapsed: boolean; onToggle: () => void }) {
  const { code, amount, entries = [], currencyCode, isCollapsed, onToggle } = props;
  const sheet = styles();
  const formatPrice = (value: PriceRow['amount']) => PriceFormatService.f(value, { code: currencyCode });
  const heading = (
    <>
      <View style={sheet.heading}>
        <Text style={sheet.label}>{labelOf(code)}</Text>
        {entries.length > 0 && (
          <Icon name={isCollapsed ? 'IconCaretUp' : 'IconCaretDown'} style={sheet.caret} />
        )}
      </View>
      <Text style={sheet.value}>{formatPrice(amount)}</Text>
    </>
  );
  if (entries.length === 0) return <View style={sheet.row}>{heading}</View>;
  return (
    <>
      <PressableView aria-expanded={!isCollapsed} activeOpacity={0.5} onPress={onToggle} style={sheet.row}>
        {heading}
      </PressableView>
      <Collapsible collapsed={isCollapsed} style={sheet.entries}>
        {entries.map((entry, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: entries have no id, and titles may repeat
          <View key={index} style={sheet.row}>
            <Text style={sheet.entryTitle}>{entry.title}</Text>
            <Text style={sheet.entryAmount}>{formatPrice(entry.amount)}</Text>
          </View>
        ))}
      </Collapsible>
    </>
  );
}

const PAYMENT_METHODS = {
  visa: { icon: 'IconPaymentVisa', name: 'Visa' },
  master: { icon: 'IconPaymentMaster', name: 'Mastercard' },
  applePay: { icon: 'IconPaymentApplePay', name: 'Apple Pay' },
} as const;

function CompletedPaymentRow({ request, currencyCode }: CurrencyProps & { request: PaymentRequest }) {
  const paymentType = OrderService.getPaymentType(request);
  const paymentName = paymentType === 'cash' ? t('ui.orderTotalDetail.priceSummary.paymentType.cash') : '';
  const paymentMethod = paymentType && paymentType !== 'cash' ? PAYMENT_METHODS[paymentType] : undefined;
  const paidWithText = t('ui.orderTotalDetail.priceSummary.payWith', { name: paymentName });
  const amountText = PriceFormatService.f(request.paidAmount, { code: currencyCode });
  const sheet = styles();

  return (
    <View style={sheet.payment}>
      {paymentMethod ? (
        <>
          <Text style={sheet.label}>{paidWithText.trim()}</Text>
          <View accessible role="img" aria-label={paymentMethod.name} style={sheet.paymentIcon}>
            <Icon name={paymentMethod.icon} width={25.5} height={16} />
          </View>
          <Text style={sheet.label}> {amountText}</Text>
        </>
      ) : (
        <Text
          style={sheet.label}
        >{`${paidWithText}${paymentType ? '' : (request.providerComputedName ?? '')} ${amountText}`}</Text>
      )}
    </View>
  );
}
