export { CustomisedDropdown, type CustomisedDropdownProps } from './CustomisedDropdown';
