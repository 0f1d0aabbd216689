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
import type { Gift } from './use-gift';

const TRANSFER = 'screens.couponTokenDetail.transferSection';
const SHARE = 'screens.couponTokenDetail.shareSection';

type Part = 'title' | 'subtitle' | 'description';

function Section({ keyOf, children }: { keyOf: (part: Part) => string; children: ReactNode }) {
  const text = (part: Part) => t(keyOf(part), { defaultValue: '' });
  return (
    <View style={styles().section}>
      {text('title') ? (
        <Text role="heading" aria-level={3} style={styles().sectionTitle}>
          {text('title')}
        </Text>
      ) : null}
      {text('subtitle') ? <Text style={styles().subtitle}>{text('subtitle')}</Text> : null}
      <Icon name="IconGift" style={styles().giftIcon} />
      {text('description') ? <Text style={styles().reminder}>{text('description')}</Text> : null}
      {children}
    </View>
  );
}

export function TransferSection({ state, gift, disabled }: { state: string; gift: Gift; disabled: boolean }) {
  const name = camelCase(state);
  const actions: Record<string, (() => void) | undefined> = {
    transferable: gift.onTransferOut,
    transferInProgress: gift.onTransferUndo,
    transferIn: gift.onTransferIn,
  };
  const onPress = actions[name];
  return (
    <Section keyOf={(part) => `${TRANSFER}.${part}.${name}`}>
      {onPress && (
        <Button
          title={t(`${TRANSFER}.buttons.${name}`, { defaultValue: '' })}
          disabled={disabled || gift.isTransferring}
          loading={gift.isTransferring}
          onPress={onPress}
          style={styles().button}
        />
      )}
      {state === 'transfer_in_progress' && (
        <TextButton
          title={t(`${TRANSFER}.buttons.resend`)}
          disabled={gift.isTransferring}
          onPress={gift.onResendTransferToken}
          textStyle={styles().resend}
        />
      )}
    </Section>
  );
}

export function ShareSection({ sharedAt, gift }: { sharedAt?: Time | null; gift: Gift }) {
  const time = formatDate(sharedAt, t(`${SHARE}.sharedAtDateFormat`, { defaultValue: 'L' }));
  return (
    <Section keyOf={(part) => `${SHARE}.${part}`}>
      <Button
        title={t(`${SHARE}.buttons.confirm`)}
        disabled={gift.isShareInProgress}
        onPress={gift.onShare}
        style={styles().button}
      />
      {sharedAt ? <Text style={styles().shared}>{t(`${SHARE}.sharedAt`, { time })}</Text> : null}
    </Section>
  );
}
