import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import type { LoyaltyPointTransaction, Money } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { compareAmounts } from '@/helpers/decimal';
import { parseLoyaltyPoints } from '@/helpers/money';
import { getPointsExpiryData } from '../points-expiry';
import styles from './styles';

export interface MyPointsBarProps {
  loyaltyPoints?: Money | number | null;
  /** Sorted by expiry date, the earliest first. */
  loyaltyPointTransactions?: readonly LoyaltyPointTransaction[];
  children?: ReactNode;
}

/** Shows the customer's points balance and the points that expire next. */
export function MyPointsBar({ loyaltyPoints, loyaltyPointTransactions, children }: MyPointsBarProps) {
  if (SystemSettingService.getThemeConfig('hideLoyaltyPoints', false) === true) return null;
  const expiryData =
    compareAmounts(loyaltyPoints, 0) > 0 && getPointsExpiryData(loyaltyPointTransactions ?? []);
  return (
    <View style={styles().bar}>
      <Text style={styles().title}>{t('ui.myPointsBar.title')}</Text>
      <View style={styles().balance}>
        <Icon name="IconMyPoints" />
        <Text style={styles().points}>{parseLoyaltyPoints(loyaltyPoints)}</Text>
      </View>
      {expiryData ? (
        <Text style={styles().note}>{t('screens.account.accountHeader.pointsExpiryNote', expiryData)}</Text>
      ) : null}
      {children ? <View style={styles().children}>{children}</View> : null}
    </View>
  );
}
