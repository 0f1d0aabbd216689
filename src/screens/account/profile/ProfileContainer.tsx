import { useAppSelector } from '@/core/store';
import { findDistrictDefinition } from '@/helpers/districts';
import { ProfileController } from './ProfileController';

export function ProfileContainer() {
  const { user, loyaltyInformation } = useAppSelector(({ userProfile }) => userProfile);
  const districts = useAppSelector(({ metaDefinitions }) =>
    findDistrictDefinition(metaDefinitions.metaDefinitions),
  );
  return <ProfileController user={user} loyaltyInformation={loyaltyInformation} districts={districts} />;
}
