/*
 * Provides the building blocks of the checkout cards: a styled container with an optional heading,
 * an inline alert, a failure message with a retry button, and a pressable address card.
 * `CardFailure` reduces a failure to plain text and shows it through `InlineError`, so both share
 * one alert style. `AddressCard` builds its own pressable container from the card styles instead
 * of using `Card`, so a press anywhere on it counts.
 */
import { memo, type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Button } from '@/components/buttons/button';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import type { DeliveryAddress } from '@/core/records';
import { formatAddress } from '@/helpers/address';
import { filterMessage, handleErrorMsg } from '@/helpers/errors';
import { stripHtml } from '@/helpers/html';
import { checkoutStyles as styles } from '../styles';
import type { AddressKind } from '../use-addresses';
import type { RetryableFailure } from '../use-option-list';

export const CardTitle = ({ children }: { children: string }) => (
  <Text role="heading" aria-level={2} style={styles().title}>
    {children}
  </Text>
);

export function Card({
  title,
  style,
  children,
}: {
  /**
   * An empty string counts as no title, so no empty heading is rendered.
   */
  title?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}) {
  return (
    <View style={[styles().card, style]}>
      {title ? <CardTitle>{title}</CardTitle> : null}
      {children}
    </View>
  );
}

export const InlineError = ({ children }: { children: string }) => (
  <Text role="alert" style={styles().error}>
    {children}
  </Text>
);

/** Renders an error message with a retry button. */
export function CardFailure({ failure, onRetry }: RetryableFailure) {
  // The failure passes through three helpers, from the inside out: get the message, filter it,
  // then strip its HTML. `onRetry` is called without arguments, whatever the button passes to its
  // handler.
  return (
    <View style={styles().failure}>
      <InlineError>{stripHtml(filterMessage(handleErrorMsg(failure)), ' ')}</InlineError>
      <Button mini outlined title={t('ui.alert.retry')} onPress={() => onRetry()} />
    </View>
  );
}

interface AddressCardProps {
  kind: AddressKind;
  address?: DeliveryAddress;
  onPress: (kind: AddressKind) => void;
}

/**
 * `memo` compares the props by identity, so it skips a render only if the parent passes the same
 * `address` object and `onPress` function again. The card hands its `kind` back, so one handler
 * can serve several cards.
 */
export const AddressCard = memo(function AddressCard({ kind, address, onPress }: AddressCardProps) {
  // For example, `delivery` gives `screens.checkout.deliveryAddress`. A new address kind needs
  // `title` and `addNew` texts under its own prefix.
  const keyPrefix = `screens.checkout.${kind}Address` as const;
  return (
    <PressableView activeOpacity={0.5} style={styles().card} onPress={() => onPress(kind)}>
      <Text style={styles().title}>{t(`${keyPrefix}.title`)}</Text>
      <View style={styles().row}>
        <Text style={[styles().text, styles().grow]}>
          {address ? formatAddress(address.formattedAddressLines) : t(`${keyPrefix}.addNew`)}
        </Text>
        <Icon name="IconDisclosureRight" style={styles().disclosureIcon} />
      </View>
      {kind === 'delivery' && address?.isPrimary ? (
        <Text style={styles().auxText}>{t('screens.checkout.deliveryAddress.default')}</Text>
      ) : null}
    </PressableView>
  );
});
