/*
 * Gathers what the rank list needs from the route and the store, and gives the controller the
 * ability to request SMS codes.
 */
import { connectSmsEvent } from '@/components/layout/screen-wrappers/connect-token-event';
import { useRouteParams } from '@/core/navigator';
import { useAppSelector } from '@/core/store';
import { CustomerRanksController } from './CustomerRanksController';

/**
 * Wrapped once at module level. Wrapping during a render would create a new component type each
 * time, and React would remount the screen and lose its state.
 */
const Controller = connectSmsEvent(CustomerRanksController);

export function CustomerRanksContainer() {
  const { extraData } = useRouteParams<'CustomerRanksHome'>();
  const isLoggedIn = useAppSelector(({ userProfile }) => userProfile.user.isLoggedIn === true);
  const { currentCustomerRank, totalLoyaltyPoints } = useAppSelector(
    ({ userProfile }) => userProfile.loyaltyInformation,
  );
  return (
    <Controller
      extraData={extraData}
      isLoggedIn={isLoggedIn}
      currentCustomerRank={currentCustomerRank}
      pointsAvailable={totalLoyaltyPoints ?? 0}
    />
  );
}
