export { Button, type ButtonProps } from './Button';
export { systemButtonStyles } from './system-styles';
export { type ActionButtonProps, addDefaultVariant } from './tertiary';
