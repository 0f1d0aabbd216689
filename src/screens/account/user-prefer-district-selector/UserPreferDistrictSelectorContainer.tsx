import { useAppSelector } from '@/core/store';
import { findDistrictDefinition } from '@/helpers/districts';
import { UserPreferDistrictSelectorController } from './UserPreferDistrictSelectorController';

export function UserPreferDistrictSelectorContainer() {
  const user = useAppSelector(({ userProfile }) => userProfile.user);
  const districts = useAppSelector(({ metaDefinitions }) =>
    findDistrictDefinition(metaDefinitions.metaDefinitions),
  );
  return <UserPreferDistrictSelectorController user={user} districts={districts} />;
}
