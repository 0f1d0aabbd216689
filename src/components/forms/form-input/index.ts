export { FieldFrame, type FieldFrameProps, type FieldMessage } from './FieldFrame';
export { FormInput } from './FormInput';
export { type FieldErrors, getErrorText } from './field-errors';
export type { FocusTarget, FormInputHandle, FormInputProps, FormOption } from './types';
