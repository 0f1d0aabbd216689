import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Field, type FieldProps } from '@/components/forms/field';
import { FormScrollView } from '@/components/forms/form-scroll-view';
import { KeyboardAwareView } from '@/components/layout/keyboard-aware-view';
import styles from './styles';

interface FormPageProps {
  header?: ReactNode;
  /** From `useFieldForm`. */
  fields?: readonly FieldProps[];
  /** Buttons and notes that scroll with the fields. */
  children?: ReactNode;
  /** Stays at the bottom, above the keyboard. */
  footer?: ReactNode;
  /** The screen covers the tab bar. */
  isModal?: boolean;
}

/** A screen that is one form. */
export function FormPage({ header, fields = [], children, footer, isModal }: FormPageProps) {
  return (
    // The fields make room for the keyboard by themselves, a footer below them does not.
    <KeyboardAwareView isModal={isModal} enabled={footer ? undefined : false} style={styles().page}>
      <FormScrollView contentContainerStyle={styles().content}>
        {header ?? <View style={styles().top} />}
        {fields.map((field) => (
          <Field key={field.name} fieldContainerStyle={styles().field} {...field} />
        ))}
        <View style={styles().actions}>{children}</View>
      </FormScrollView>
      {footer}
    </KeyboardAwareView>
  );
}
