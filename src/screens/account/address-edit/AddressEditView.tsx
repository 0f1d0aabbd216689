import { FormScrollView } from '@/components/forms/form-scroll-view';
import { AddressEditFormFields, type AddressEditFormFieldsProps } from './AddressEditFormFields';
import styles from './styles';

export interface AddressEditViewProps {
  form: AddressEditFormFieldsProps;
}

export function AddressEditView({ form }: AddressEditViewProps) {
  return (
    <FormScrollView style={styles().screen}>
      <AddressEditFormFields {...form} />
    </FormScrollView>
  );
}
