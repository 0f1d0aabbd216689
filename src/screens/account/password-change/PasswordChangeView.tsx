import { LoadingSpinner } from '@/components/feedback/loading-views';
import type { FieldProps } from '@/components/forms/field';
import { FormPage } from '@/components/forms/form-page/FormPage';

export interface PasswordChangeViewProps {
  fields: FieldProps[];
  submitting: boolean;
}

/** Has no submit button, because the Done button in the header submits the form. */
export function PasswordChangeView({ fields, submitting }: PasswordChangeViewProps) {
  return <FormPage fields={fields}>{submitting && <LoadingSpinner />}</FormPage>;
}
