import { useRef } from 'react';
import { useAppSelector } from '@/core/store';
import { ProfileEditController } from './ProfileEditController';

export function ProfileEditContainer() {
  const profile = useAppSelector(({ userProfile }) => userProfile.user);
  const metaDefinitions = useAppSelector((state) => state.metaDefinitions.metaDefinitions);
  // Remount the form if the profile loads after the screen has opened, because the form creates its fields
  // only once. While the customer is signed out, keep the last profile ID. Otherwise, an expired session
  // would discard the customer's edits.
  const profileIdRef = useRef(profile.id);
  profileIdRef.current = profile.id ?? profileIdRef.current;
  return (
    <ProfileEditController key={profileIdRef.current} profile={profile} metaDefinitions={metaDefinitions} />
  );
}
