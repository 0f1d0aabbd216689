export { ProfileEditContainer as ProfileEditScreen } from './ProfileEditContainer';
