/*
 * Reads the customer, the loyalty data and the district definition from the Redux store and hands
 * them to the controller, which has its own fallback for the definition.
 */
import { useAppSelector } from '@/core/store';
import { findDistrictDefinition } from '@/helpers/districts';
import { ProfileController } from './ProfileController';

export function ProfileContainer() {
  const { user, loyaltyInformation } = useAppSelector(({ userProfile }) => userProfile);
  const districtDefinition = useAppSelector(({ metaDefinitions }) =>
    findDistrictDefinition(metaDefinitions.metaDefinitions),
  );
  return (
    <ProfileController
      user={user}
      loyaltyInformation={loyaltyInformation}
      districtDefinition={districtDefinition}
    />
  );
}
