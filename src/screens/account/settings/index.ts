export { SettingsContainer as SettingsScreen } from './SettingsContainer';
