import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { TextButton } from '@/components/buttons/text-button';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { camelCase } from '@/core/key-case';
import { t } from '@/core/locale';
import type { Time } from '@/core/records';
import { formatDate } from '@/helpers/dates';
import styles from './styles';
import type { GiftActions } from './use-gift';

const TRANSFER_KEY_PREFIX = 'screens.couponTokenDetail.transferSection';
const SHARE_KEY_PREFIX = 'screens.couponTokenDetail.shareSection';

type TextPart = 'title' | 'subtitle' | 'description';

function Section({
  getTranslationKey: getKey,
  children,
}: {
  getTranslationKey: (part: TextPart) => string;
  children: ReactNode;
}) {
  const getText = (part: TextPart) => t(getKey(part), { defaultValue: '' });
  return (
    <View style={styles().section}>
      {getText('title') ? (
        <Text role="heading" aria-level={3} style={styles().sectionTitle}>
          {getText('title')}
        </Text>
      ) : null}
      {getText('subtitle') ? <Text style={styles().subtitle}>{getText('subtitle')}</Text> : null}
      <Icon name="IconGift" style={styles().giftIcon} />
      {getText('description') ? <Text style={styles().reminder}>{getText('description')}</Text> : null}
      {children}
    </View>
  );
}

export function TransferSection({
  state,
  gift,
  disabled,
}: {
  state: string;
  gift: GiftActions;
  disabled: boolean;
}) {
  const stateKey = camelCase(state);
  const actionsByState: Record<string, (() => void) | undefined> = {
    transferable: gift.onTransferOut,
    transferInProgress: gift.onTransferUndo,
    transferIn: gift.onTransferIn,
  };
  const onPress = actionsByState[stateKey];
  return (
    <Section getTranslationKey={(part) => `${TRANSFER_KEY_PREFIX}.${part}.${stateKey}`}>
      {onPress && (
        <Button
          title={t(`${TRANSFER_KEY_PREFIX}.buttons.${stateKey}`, { defaultValue: '' })}
          disabled={disabled || gift.isTransferring}
          loading={gift.isTransferring}
          onPress={onPress}
          style={styles().button}
        />
      )}
      {state === 'transfer_in_progress' && (
        <TextButton
          title={t(`${TRANSFER_KEY_PREFIX}.buttons.resend`)}
          disabled={gift.isTransferring}
          onPress={gift.onResendTransferToken}
          textStyle={styles().resend}
        />
      )}
    </Section>
  );
}

export function ShareSection({ sharedAt, gift }: { sharedAt?: Time | null; gift: GiftActions }) {
  const time = formatDate(sharedAt, t(`${SHARE_KEY_PREFIX}.sharedAtDateFormat`, { defaultValue: 'L' }));
  return (
    <Section getTranslationKey={(part) => `${SHARE_KEY_PREFIX}.${part}`}>
      <Button
        title={t(`${SHARE_KEY_PREFIX}.buttons.confirm`)}
        disabled={gift.isShareInProgress}
        onPress={gift.onShare}
        style={styles().button}
      />
      {sharedAt ? <Text style={styles().sharedAt}>{t(`${SHARE_KEY_PREFIX}.sharedAt`, { time })}</Text> : null}
    </Section>
  );
}
