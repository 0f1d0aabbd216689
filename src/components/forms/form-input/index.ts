export { type FieldErrors, getErrorText } from './errors';
export { FieldFrame, type FieldFrameProps, type FieldMessage } from './FieldFrame';
export { FormInput } from './FormInput';
export type { FocusTarget, FormInputHandle, FormInputProps, FormOption } from './types';
