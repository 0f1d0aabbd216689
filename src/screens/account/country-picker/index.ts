export { CountryPickerContainer as CountryPickerScreen } from './CountryPickerContainer';
