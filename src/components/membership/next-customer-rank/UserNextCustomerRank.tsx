import { fetchUserLoyaltyInformation } from '@/api/endpoints/loyalty';
import { useRequest } from '@/components/hooks/request';
import { updateLoyaltyInformationAction } from '@/core/actions';
import { isRecord } from '@/core/json';
import { stateStore, useAppSelector } from '@/core/store';
import { UserNextCustomerRankView } from './UserNextCustomerRankView';

/** The progress towards the next rank. It refreshes the store's loyalty information when rank or points change. */
export function UserNextCustomerRank() {
  const { id, isLoggedIn, currentCustomerRank, totalLoyaltyPoints } = useAppSelector(
    ({ userProfile }) => userProfile.user,
  );
  const loyaltyInformation = useAppSelector(({ userProfile }) => userProfile.loyaltyInformation);

  const { status } = useRequest((scope) => fetchUserLoyaltyInformation({ id }, scope), {
    enabled: isLoggedIn,
    query: [id, currentCustomerRank?.code, totalLoyaltyPoints],
    onData({ loyaltyInformation: reply }) {
      // The customer may have signed out since the last render.
      if (stateStore.getState().userProfile.user.id !== id) return;
      stateStore.dispatch(updateLoyaltyInformationAction(isRecord(reply) ? reply : {}));
    },
  });

  if (!isLoggedIn) return null;
  return <UserNextCustomerRankView loyaltyInformation={loyaltyInformation} loading={status === 'loading'} />;
}
