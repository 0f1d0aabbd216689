import { fetchUserLoyaltyInformation } from '@/api/endpoints/loyalty';
import { useRequest } from '@/components/hooks/request';
import { updateLoyaltyInformationAction } from '@/core/actions';
import { isRecord } from '@/core/json';
import { stateStore, useAppSelector } from '@/core/store';
import { UserNextCustomerRankView } from './UserNextCustomerRankView';

/**
 * Shows the progress towards the next rank. Reloads the loyalty information when the rank or the points
 * change.
 */
export function UserNextCustomerRank() {
  const { id, isLoggedIn, currentCustomerRank, totalLoyaltyPoints } = useAppSelector(
    ({ userProfile }) => userProfile.user,
  );
  const loyaltyInformation = useAppSelector(({ userProfile }) => userProfile.loyaltyInformation);

  const { status } = useRequest((scope) => fetchUserLoyaltyInformation({ id }, scope), {
    enabled: isLoggedIn,
    query: [id, currentCustomerRank?.code, totalLoyaltyPoints],
    onData({ loyaltyInformation: response }) {
      // Ignore the response if the customer has signed out in the meantime.
      if (stateStore.getState().userProfile.user.id !== id) return;
      stateStore.dispatch(updateLoyaltyInformationAction(isRecord(response) ? response : {}));
    },
  });

  if (!isLoggedIn) return null;
  return <UserNextCustomerRankView loyaltyInformation={loyaltyInformation} loading={status === 'loading'} />;
}
