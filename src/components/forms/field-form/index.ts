export { type FieldForm, useFieldForm } from './use-field-form';
