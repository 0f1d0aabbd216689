export { UserPreferDistrictSelectorContainer as UserPreferDistrictSelectorScreen } from './UserPreferDistrictSelectorContainer';
