export { Button, type ButtonProps } from './Button';
export { systemButtonStyles } from './system-styles';
export { type ButtonEntry, tertiaryByDefault } from './tertiary';
