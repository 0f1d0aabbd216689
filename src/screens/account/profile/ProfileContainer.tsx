import { useAppSelector } from '@/core/store';
import { districtDefinition } from '@/helpers/districts';
import { ProfileController } from './ProfileController';

export function ProfileContainer() {
  const { user, loyaltyInformation } = useAppSelector(({ userProfile }) => userProfile);
  const districts = useAppSelector(({ metaDefinitions }) =>
    districtDefinition(metaDefinitions.metaDefinitions),
  );
  return <ProfileController user={user} loyaltyInformation={loyaltyInformation} districts={districts} />;
}
