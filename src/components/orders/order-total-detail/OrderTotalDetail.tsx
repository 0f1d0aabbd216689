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
import type { Summary } from '@/services/orders/price-summary';
import { PriceFormatService } from '@/services/price-format-service';
import { type PriceRow, priceRows, type RowDefinition } from './price-rows';
import styles from './styles';

export interface OrderTotalDetailProps {
  summary: Summary;
  /** The completed ones are listed after the prices. */
  paymentRequests?: readonly PaymentRequest[] | null;
  visibilityConfig?: readonly RowDefinition[] | null;
  showHeader?: boolean;
  /** Has screen readers say a new total, where choices on the same page change it. */
  announcesChanges?: boolean;
  /** A change is on its way, and the amounts are still those from before it. */
  isOutdated?: boolean;
  headerStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

type Currency = { currencyCode: Summary['currencyCode'] };

const labelOf = (code: string) => t(`ui.orderTotalDetail.priceSummary.${code}`, { defaultValue: '' });

/** The money summary of a cart or an order. */
export function OrderTotalDetail(props: OrderTotalDetailProps) {
  const { summary, paymentRequests, visibilityConfig, showHeader, headerStyle, style } = props;
  const { currencyCode } = summary;
  // Kept here, since a list's row is unmounted while a summary hides it.
  const [folded, setFolded] = useState<Record<string, boolean>>({});

  const live = props.announcesChanges && { 'aria-busy': props.isOutdated };
  const total = `${labelOf('total')} ${PriceFormatService.f(summary.total, { code: currencyCode })}`;

  return (
    <View {...live} style={[styles().container, style]}>
      {live && <Announcement changesOnly>{props.isOutdated ? '' : total}</Announcement>}
      {showHeader && (
        <Text role="heading" aria-level={2} style={[styles().title, headerStyle]}>
          {t('ui.orderTotalDetail.payment.title')}
        </Text>
      )}
      {priceRows(summary, visibilityConfig).map((row) =>
        row.entries ? (
          <ListRow
            key={row.code}
            {...row}
            currencyCode={currencyCode}
            isFolded={Boolean(folded[row.code])}
            onToggle={() => setFolded((all) => ({ ...all, [row.code]: !all[row.code] }))}
          />
        ) : (
          <AmountRow key={row.code} {...row} currencyCode={currencyCode} />
        ),
      )}
      {paymentRequests
        ?.filter(({ state }) => state === 'completed')
        .map((request) => (
          <PaymentRow key={request.id} request={request} currencyCode={currencyCode} />
        ))}
    </View>
  );
}

const AmountRow = memo(function AmountRow({ code, amount, currencyCode }: PriceRow & Currency) {
  const valueStyle = [styles().value, code === 'total' && styles().grandTotal];
  return (
    <View style={styles().row}>
      <Text style={styles().label}>{labelOf(code)}</Text>
      <PriceTag
        align="right"
        style={styles().tag}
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

function ListRow(props: PriceRow & Currency & { isFolded: boolean; onToggle: () => void }) {
  const { code, amount, entries = [], currencyCode, isFolded, onToggle } = props;
  const sheet = styles();
  const price = (value: PriceRow['amount']) => PriceFormatService.f(value, { code: currencyCode });
  const heading = (
    <>
      <View style={sheet.heading}>
        <Text style={sheet.label}>{labelOf(code)}</Text>
        {entries.length > 0 && <Icon name={isFolded ? 'IconCaretUp' : 'IconCaretDown'} style={sheet.caret} />}
      </View>
      <Text style={sheet.value}>{price(amount)}</Text>
    </>
  );
  if (entries.length === 0) return <View style={sheet.row}>{heading}</View>;
  return (
    <>
      <PressableView aria-expanded={!isFolded} activeOpacity={0.5} onPress={onToggle} style={sheet.row}>
        {heading}
      </PressableView>
      <Collapsible collapsed={isFolded} style={sheet.entries}>
        {entries.map((entry, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: entries have no id, and titles may repeat
          <View key={index} style={sheet.row}>
            <Text style={sheet.entryTitle}>{entry.title}</Text>
            <Text style={sheet.entryAmount}>{price(entry.amount)}</Text>
          </View>
        ))}
      </Collapsible>
    </>
  );
}

const CARDS = {
  visa: { icon: 'IconPaymentVisa', name: 'Visa' },
  master: { icon: 'IconPaymentMaster', name: 'Mastercard' },
  applePay: { icon: 'IconPaymentApplePay', name: 'Apple Pay' },
} as const;

function PaymentRow({ request, currencyCode }: Currency & { request: PaymentRequest }) {
  const type = OrderService.getPaymentType(request);
  const name = type === 'cash' ? t('ui.orderTotalDetail.priceSummary.paymentType.cash') : '';
  const card = type && type !== 'cash' ? CARDS[type] : undefined;
  const paidWith = t('ui.orderTotalDetail.priceSummary.payWith', { name });
  const amount = PriceFormatService.f(request.paidAmount, { code: currencyCode });
  const sheet = styles();

  return (
    <View style={sheet.payment}>
      {card ? (
        <>
          <Text style={sheet.label}>{paidWith.trim()}</Text>
          <View accessible role="img" aria-label={card.name} style={sheet.paymentIcon}>
            <Icon name={card.icon} width={25.5} height={16} />
          </View>
          <Text style={sheet.label}> {amount}</Text>
        </>
      ) : (
        <Text
          style={sheet.label}
        >{`${paidWith}${type ? '' : (request.providerComputedName ?? '')} ${amount}`}</Text>
      )}
    </View>
  );
}
