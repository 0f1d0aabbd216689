import { useAppSelector } from '@/core/store';
import { ProfileEditController } from './ProfileEditController';

export function ProfileEditContainer() {
  const profile = useAppSelector(({ userProfile }) => userProfile.user);
  const metaDefinitions = useAppSelector((state) => state.metaDefinitions.metaDefinitions);
  // The fields are built once, so a record that arrives late needs a new form.
  return <ProfileEditController key={profile.id} profile={profile} metaDefinitions={metaDefinitions} />;
}
