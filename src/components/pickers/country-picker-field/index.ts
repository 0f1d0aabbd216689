export { CountryPickerField, type CountryPickerFieldProps } from './CountryPickerField';
