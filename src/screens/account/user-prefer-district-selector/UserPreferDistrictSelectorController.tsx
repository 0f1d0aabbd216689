/*
 * Lets the customer choose a preferred district and saves it in the user's meta data. The stored
 * district is the initial selection, and submitting saves the current selection before leaving the
 * screen.
 */
import { useState } from 'react';
import { useRequestScope } from '@/api/scope';
import { getSelectableValues } from '@/components/forms/user-form/user-fields';
import { useAction } from '@/components/hooks/action';
import { useNavigator } from '@/core/navigator';
import type { MetaDefinition, User } from '@/core/records';
import { saveUser } from '@/services/account/member';
import { UserPreferDistrictSelectorView } from './UserPreferDistrictSelectorView';

interface UserPreferDistrictSelectorControllerProps {
  user: Partial<User>;
  districtDefinition?: MetaDefinition;
}

export function UserPreferDistrictSelectorController({
  user,
  districtDefinition,
}: UserPreferDistrictSelectorControllerProps) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const currentDistrict = user.meta?.userPreferDistrict;
  // The stored district is used only on the first render. A later change of `user` does not
  // replace the customer's selection.
  const [selectedDistrict, setSelectedDistrict] = useState(currentDistrict);
  const [onSubmit, submitting] = useAction(async () => {
    // Wait for the save before going back. If it rejects, `back` is not reached and the screen
    // stays open.
    await saveUser({ id: user.id, mergeMeta: { userPreferDistrict: selectedDistrict } }, scope);
    navigator.back();
  });
  return (
    <UserPreferDistrictSelectorView
      choices={getSelectableValues(districtDefinition, currentDistrict)}
      selectedValue={selectedDistrict}
      submitting={submitting}
      onSelect={setSelectedDistrict}
      onSubmit={onSubmit}
    />
  );
}
