import { useRef } from 'react';
import { useAppSelector } from '@/core/store';
import { ProfileEditController } from './ProfileEditController';

export function ProfileEditContainer() {
  const profile = useAppSelector(({ userProfile }) => userProfile.user);
  const metaDefinitions = useAppSelector((state) => state.metaDefinitions.metaDefinitions);
  // Create a new form when the profile loads late, because the form builds its fields only once. Keep the
  // last ID while the customer is signed out, so that the form keeps its edits until the next sign-in.
  const profileIdRef = useRef(profile.id);
  profileIdRef.current = profile.id ?? profileIdRef.current;
  return (
    <ProfileEditController key={profileIdRef.current} profile={profile} metaDefinitions={metaDefinitions} />
  );
}
