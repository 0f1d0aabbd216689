import { useState } from 'react';
import { useRequestScope } from '@/api/scope';
import { getEnabledValues } from '@/components/forms/user-form/user-fields';
import { useAction } from '@/components/hooks/action';
import { useNavigator } from '@/core/navigator';
import type { MetaDefinition, User } from '@/core/records';
import { saveUser } from '@/services/account/member';
import { UserPreferDistrictSelectorView } from './UserPreferDistrictSelectorView';

interface UserPreferDistrictSelectorControllerProps {
  user: Partial<User>;
  districts?: MetaDefinition;
}

export function UserPreferDistrictSelectorController({
  user,
  districts,
}: UserPreferDistrictSelectorControllerProps) {
  const navigator = useNavigator();
  const scope = useRequestScope();
  const current = user.meta?.userPreferDistrict;
  const [selected, setSelected] = useState(current);
  const [onSubmit, submitting] = useAction(async () => {
    await saveUser({ id: user.id, mergeMeta: { userPreferDistrict: selected } }, scope);
    navigator.back();
  });
  return (
    <UserPreferDistrictSelectorView
      rows={getEnabledValues(districts, current)}
      selected={selected}
      submitting={submitting}
      onSelect={setSelected}
      onSubmit={onSubmit}
    />
  );
}
