import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { dayjs } from '@/core/dates';
import { t } from '@/core/locale';
import type { LoyaltyPointTransaction, Money } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { compareAmounts } from '@/helpers/decimal';
import { parseLoyaltyPoints } from '@/helpers/money';
import styles from './styles';

export interface MyPointsBarProps {
  loyaltyPoints?: Money | number | null;
  /** The next to expire comes first. */
  loyaltyPointTransactions?: readonly LoyaltyPointTransaction[];
  children?: ReactNode;
}

function expiryNote({ expireAt, points, unspentPoints }: LoyaltyPointTransaction) {
  return t('screens.account.accountHeader.pointsExpiryNote', {
    expiryDate: dayjs(expireAt).format('L'),
    points: parseLoyaltyPoints(compareAmounts(unspentPoints, 0) > 0 ? unspentPoints : points),
  });
}

/** The customer's points, and how many of them expire next. */
export function MyPointsBar({ loyaltyPoints, loyaltyPointTransactions, children }: MyPointsBarProps) {
  if (SystemSettingService.getThemeConfig('hideLoyaltyPoints', false) === true) return null;
  const next = compareAmounts(loyaltyPoints, 0) > 0 ? loyaltyPointTransactions?.[0] : undefined;
  return (
    <View style={styles().bar}>
      <Text style={styles().title}>{t('ui.myPointsBar.title')}</Text>
      <View style={styles().balance}>
        <Icon name="IconMyPoints" />
        <Text style={styles().points}>{parseLoyaltyPoints(loyaltyPoints)}</Text>
      </View>
      {next?.expireAt ? <Text style={styles().note}>{expiryNote(next)}</Text> : null}
      {children ? <View style={styles().children}>{children}</View> : null}
    </View>
  );
}
