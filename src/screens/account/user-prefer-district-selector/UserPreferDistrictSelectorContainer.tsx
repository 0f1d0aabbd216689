/*
 * Selects the user and the district definition from the store and hands them to the controller.
 * The definition is searched for among the stored meta definitions.
 */
import { useAppSelector } from '@/core/store';
import { findDistrictDefinition } from '@/helpers/districts';
import { UserPreferDistrictSelectorController } from './UserPreferDistrictSelectorController';

export function UserPreferDistrictSelectorContainer() {
  const user = useAppSelector(({ userProfile }) => userProfile.user);
  const districtDefinition = useAppSelector(({ metaDefinitions }) =>
    findDistrictDefinition(metaDefinitions.metaDefinitions),
  );
  return <UserPreferDistrictSelectorController user={user} districtDefinition={districtDefinition} />;
}
