import { useImperativeHandle, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import { focusControl, useReveal } from '@/components/forms/form-scroll-view';
import { FieldControl } from './FieldControl';
import styles from './styles';
import type { FieldProps } from './types';

/** Renders the control for a field record. It is stateless: value and errors come from the record. */
export function Field({ ref, ...record }: FieldProps) {
  const { visibility, noContainer = false, fieldContainerStyle = record.formFieldStyleOverride } = record;
  const container = useRef<ViewInstance>(null);
  const control = useRef<ViewInstance>(null);
  const reveal = useReveal();
  useImperativeHandle(
    ref,
    () => ({
      focus() {
        const field = container.current ?? control.current;
        if (field) reveal?.(field);
        focusControl(control.current, reveal !== null);
      },
    }),
    [reveal],
  );

  if (visibility === 'hide') return null;
  const element = <FieldControl {...record} controlRef={control} />;
  if (noContainer) return element;
  return (
    <View ref={container} style={[styles().formField, fieldContainerStyle]}>
      {element}
    </View>
  );
}
