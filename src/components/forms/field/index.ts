export { Field } from './Field';
export type { FieldHandle, FieldProps, FieldRecord, FieldType, SendButton } from './types';
