export { CustomisedDatePicker, type CustomisedDatePickerProps } from './CustomisedDatePicker';
