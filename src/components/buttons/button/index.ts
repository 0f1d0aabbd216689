export { Button, type ButtonProps } from './Button';
export { type ActionButtonProps, addDefaultVariant } from './default-variant';
export { systemButtonStyles } from './system-styles';
