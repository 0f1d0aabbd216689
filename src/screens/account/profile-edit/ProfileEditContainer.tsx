import { useRef } from 'react';
import { useAppSelector } from '@/core/store';
import { ProfileEditController } from './ProfileEditController';

export function ProfileEditContainer() {
  const profile = useAppSelector(({ userProfile }) => userProfile.user);
  const metaDefinitions = useAppSelector((state) => state.metaDefinitions.metaDefinitions);
  // The fields are built once, so a record that arrives late needs a new form. Whoever has to sign in again meanwhile
  // finds the old one.
  const id = useRef(profile.id);
  id.current = profile.id ?? id.current;
  return <ProfileEditController key={id.current} profile={profile} metaDefinitions={metaDefinitions} />;
}
