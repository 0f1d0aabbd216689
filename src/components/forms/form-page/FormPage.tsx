import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Field, type FieldProps } from '@/components/forms/field';
import { FormScrollView } from '@/components/forms/form-scroll-view';
import { KeyboardAwareView } from '@/components/layout/keyboard-aware-view';
import styles from './styles';

interface FormPageProps {
  header?: ReactNode;
  /** The fields that `useFieldForm` returns. */
  fields?: readonly FieldProps[];
  /** Buttons and notes that scroll with the fields. */
  children?: ReactNode;
  /** Stays at the bottom of the screen, above the keyboard. */
  footer?: ReactNode;
  /** Whether the screen covers the tab bar. */
  isModal?: boolean;
}

/** Renders a screen that consists of a single form. */
export function FormPage({ header, fields = [], children, footer, isModal }: FormPageProps) {
  return (
    // Disable this view if there is no footer, because `FormScrollView` then makes room for the keyboard
    // itself.
    <KeyboardAwareView isModal={isModal} enabled={footer ? undefined : false} style={styles().page}>
      <FormScrollView contentContainerStyle={styles().content}>
        {header ?? <View style={styles().topSpacer} />}
        {fields.map((field) => (
          <Field key={field.name} fieldContainerStyle={styles().field} {...field} />
        ))}
        <View style={styles().actions}>{children}</View>
      </FormScrollView>
      {footer}
    </KeyboardAwareView>
  );
}
