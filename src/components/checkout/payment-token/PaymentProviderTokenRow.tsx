import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import type { PaymentProviderToken } from '@/core/records';
import { color, createStyleFactory, ThemeConst } from '@/theme';
import { cardName } from './confirm-removal';

interface PaymentProviderTokenRowProps {
  paymentProviderToken: PaymentProviderToken;
  /** Makes the row itself a button, to pay with the card. */
  onPress?: () => void;
  onRemove: () => void;
  style?: StyleProp<ViewStyle>;
}

const ICONS = { JCB: 'PaymentIconJcb', MASTER: 'PaymentIconMastercard', VISA: 'PaymentIconVisa' } as const;

/** A saved card. Remove lies beside the pressable part, since one button must not hold another. */
export function PaymentProviderTokenRow({
  paymentProviderToken: token,
  onPress,
  onRemove,
  style,
}: PaymentProviderTokenRowProps) {
  const sheet = styles();
  const remove = t('screens.checkoutPayment.paymentMethodSection.removePaymentToken');
  const card = (
    <>
      <Icon
        name={(token.cardType && ICONS[token.cardType]) ?? 'PaymentIconCreditCard'}
        width={50}
        height={32}
      />
      <View style={sheet.texts}>
        <Text style={sheet.text}>{token.cardType}</Text>
        <Text style={sheet.text}>{token.formattedCardNumber}</Text>
      </View>
    </>
  );
  return (
    <View style={[sheet.row, style]}>
      {onPress ? (
        <PressableView aria-label={cardName(token)} onPress={onPress} activeOpacity={0.5} style={sheet.card}>
          {card}
        </PressableView>
      ) : (
        <View style={sheet.card}>{card}</View>
      )}
      <PressableView
        aria-label={`${remove} ${cardName(token)}`}
        onPress={onRemove}
        activeOpacity={0.5}
        style={sheet.remove}
      >
        <Text limitsFontScale style={[sheet.text, sheet.removeText]}>
          {remove}
        </Text>
      </PressableView>
    </View>
  );
}

const styles = createStyleFactory(() => ({
  row: {
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: color('card.border'),
    backgroundColor: color('card.background'),
  },
  card: { flexDirection: 'row', alignItems: 'center', gap: 17, minHeight: 100, paddingHorizontal: 20 },
  texts: { flex: 1, paddingTop: 14, paddingBottom: 44 },
  text: {
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 14,
    lineHeight: 21,
    letterSpacing: 0.5,
    color: color('card.title'),
  },
  remove: { position: 'absolute', left: 87, bottom: 0, width: 100, height: 44, paddingTop: 6 },
  removeText: { color: color('danger') },
}));
