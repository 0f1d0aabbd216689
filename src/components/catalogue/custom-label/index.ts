export { CustomLabel, type CustomLabelProps } from './CustomLabel';
