/*
 * Draws one rank as a card with its name, price, benefits and buttons. The card's `type` drives
 * the main button's text, state and handler, and also the label above the benefits. The short
 * description is split up: its headings supply the subtitle and label, and the rest becomes the
 * benefits list. The handlers receive the whole card, so the parent needs no lookup.
 */
import { ScrollView, View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { TextButton } from '@/components/buttons/text-button';
import { Text } from '@/components/layout/text';
import { MembershipGradient } from '@/components/membership/membership-card/MembershipGradient';
import { RankBenefits } from '@/components/membership/RankBenefits';
import { getHeading, removeHeadings } from '@/components/membership/rank-html';
import { t } from '@/core/locale';
import type { CustomerRank } from '@/core/records';
import { formatPeriodLine, formatPriceLine } from './offer-text';
import type { RankCard } from './rank-cards';
import styles from './styles';

export interface RankHandlers {
  onPressChoose: (card: RankCard) => void;
  onPressUpgrade: (card: RankCard) => void;
  onPressViewMore: (card: RankCard) => void;
}

interface CustomerRankItemProps extends RankHandlers {
  card: RankCard;
  /**
   * Used only to turn a required rank's code into a name for the button.
   */
  rankNames: readonly Pick<CustomerRank, 'code' | 'name'>[];
}

/**
 * Returns the main button's properties, or `undefined` for a card without a type, which then shows
 * no button.
 */
function getMainButtonProps({ card, rankNames, onPressChoose, onPressUpgrade }: CustomerRankItemProps) {
  const { type, from } = card;
  if (!type) return undefined;
  if (type === 'cannot_upgrade') {
    // Only the first code in `from` is looked up. If it is `silver` and the list has a rank with
    // that code named Silver, the button uses the `cannotUpgrade` text with that name. If no name
    // is found, it falls back to the plain `upgrade` text. The button is disabled in both cases.
    const requiredRankName = rankNames.find(({ code }) => code === from?.[0])?.name;
    return {
      title: t(`screens.customerRanks.footerButton.${requiredRankName ? 'cannotUpgrade' : 'upgrade'}`, {
        rank: requiredRankName,
      }),
      disabled: true,
    };
  }
  // Extending and upgrading share the purchase handler. The other types go to the choose handler,
  // although `current` never calls it because its button is disabled.
  const onPress = type === 'extend' || type === 'upgrade' ? onPressUpgrade : onPressChoose;
  return {
    title: t(`screens.customerRanks.footerButton.${type}`),
    disabled: type === 'current',
    onPress: () => onPress(card),
  };
}

export function CustomerRankItem(props: CustomerRankItemProps) {
  const { card, onPressViewMore } = props;
  const { name, hexValue, bgHexValue, shortDescription, description, type } = card;
  // A period line takes precedence over the description's `h1`. Without a short description there
  // is no subtitle at all, even if the card has a period.
  const subtitle = shortDescription && (formatPeriodLine(card) || getHeading(shortDescription, 'h1'));
  // An extendable rank gets a fixed label in place of the description's `h2`.
  const label =
    shortDescription &&
    (type === 'extend' ? t('screens.customerRanks.label.extend') : getHeading(shortDescription, 'h2'));
  const buttonProps = getMainButtonProps(props);
  return (
    <View role="group" aria-label={name ?? undefined} style={styles().card}>
      <MembershipGradient bgHexValue={bgHexValue} style={styles().header}>
        <Text role="heading" aria-level={2} style={[styles().name, hexValue ? { color: hexValue } : null]}>
          {name}
        </Text>
      </MembershipGradient>
      <ScrollView tabIndex={0} contentContainerStyle={styles().body}>
        <Text style={styles().price}>{formatPriceLine(card)}</Text>
        {subtitle ? <Text style={styles().subtitle}>{subtitle}</Text> : null}
        {label ? (
          <Text style={[styles().label, type === 'extend' && styles().extendLabel]}>{label}</Text>
        ) : null}
        {shortDescription ? (
          <View style={styles().benefits}>
            <RankBenefits html={removeHeadings(shortDescription)} />
          </View>
        ) : null}
      </ScrollView>
      <View style={styles().buttons}>
        {description ? (
          <TextButton
            title={t('screens.customerRanks.viewMore')}
            onPress={() => onPressViewMore(card)}
            style={styles().viewMore}
            textStyle={styles().viewMoreText}
          />
        ) : null}
        {buttonProps && <Button fullWidth numberOfLines={2} {...buttonProps} />}
      </View>
    </View>
  );
}
