import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import type { PaymentProviderToken } from '@/core/records';
import { color, createStyleFactory, ThemeConst } from '@/theme';
import { getCardName } from './confirm-removal';

interface PaymentProviderTokenRowProps {
  paymentProviderToken: PaymentProviderToken;
  /** Turns the row into a button for paying with this card. */
  onPress?: () => void;
  onRemove: () => void;
  style?: StyleProp<ViewStyle>;
}

const CARD_ICONS = {
  JCB: 'PaymentIconJcb',
  MASTER: 'PaymentIconMastercard',
  VISA: 'PaymentIconVisa',
} as const;

/**
 * Shows a saved payment card. The remove button is a sibling of the card's button, because buttons can't be
 * nested.
 */
export function PaymentProviderTokenRow({
  paymentProviderToken: token,
  onPress,
  onRemove,
  style,
}: PaymentProviderTokenRowProps) {
  const sheet = styles();
  const removeLabel = t('screens.checkoutPayment.paymentMethodSection.removePaymentToken');
  const cardContent = (
    <>
      <Icon
        name={(token.cardType && CARD_ICONS[token.cardType]) ?? 'PaymentIconCreditCard'}
        width={50}
        height={32}
      />
      <View style={sheet.cardDetails}>
        <Text style={sheet.text}>{token.cardType}</Text>
        <Text style={sheet.text}>{token.formattedCardNumber}</Text>
      </View>
    </>
  );
  return (
    <View style={[sheet.row, style]}>
      {onPress ? (
        <PressableView
          aria-label={getCardName(token)}
          onPress={onPress}
          activeOpacity={0.5}
          style={sheet.card}
        >
          {cardContent}
        </PressableView>
      ) : (
        <View style={sheet.card}>{cardContent}</View>
      )}
      <PressableView
        aria-label={`${removeLabel} ${getCardName(token)}`}
        onPress={onRemove}
        activeOpacity={0.5}
        style={sheet.removeButton}
      >
        <Text limitsFontScale style={[sheet.text, sheet.removeText]}>
          {removeLabel}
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
  cardDetails: { flex: 1, paddingTop: 14, paddingBottom: 44 },
  text: {
    fontFamily: ThemeConst.fontFamilyTitle,
    fontSize: 14,
    lineHeight: 21,
    letterSpacing: 0.5,
    color: color('card.title'),
  },
  removeButton: { position: 'absolute', left: 87, bottom: 0, width: 100, height: 44, paddingTop: 6 },
  removeText: { color: color('danger') },
}));
