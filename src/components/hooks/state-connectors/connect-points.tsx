import type { ComponentType } from 'react';
import type { LoyaltyPointTransaction, Money, Time } from '@/core/records';
import { useAppSelector } from '@/core/store';

interface PointsProps {
  loyaltyPoints?: Money | number | null;
  loyaltyPointTransactions?: readonly LoyaltyPointTransaction[];
  expiryDateOfLoyaltyPoints?: Time;
}

/** Passes the customer's loyalty points, their expiry date and the point transactions to the component. */
export function connectPoints<Props extends PointsProps>(Component: ComponentType<Props>) {
  return function WithPoints(props: Omit<Props, keyof PointsProps>) {
    const { totalLoyaltyPoints, currentCustomerRankExpiresAt } = useAppSelector(
      ({ userProfile }) => userProfile.loyaltyInformation,
    );
    const transactions = useAppSelector(({ userProfile }) => userProfile.loyaltyPointTransactions);
    return (
      <Component
        {...(props as Props)}
        loyaltyPoints={totalLoyaltyPoints ?? '0.0'}
        loyaltyPointTransactions={transactions}
        expiryDateOfLoyaltyPoints={currentCustomerRankExpiresAt ?? ''}
      />
    );
  };
}
