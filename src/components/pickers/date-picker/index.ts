export { DateOfBirthPicker, type DateOfBirthPickerProps } from './DateOfBirthPicker';
export { DatePicker, type DatePickerProps } from './DatePicker';
