import { LoadingSpinner } from '@/components/feedback/loading-views';
import type { FieldProps } from '@/components/forms/field';
import { FormPage } from '@/components/forms/form-page/FormPage';

export interface PasswordChangeViewProps {
  fields: FieldProps[];
  submitting: boolean;
}

/** The form has no button: the header's Done submits it. */
export function PasswordChangeView({ fields, submitting }: PasswordChangeViewProps) {
  return <FormPage fields={fields}>{submitting && <LoadingSpinner />}</FormPage>;
}
