import { useImperativeHandle, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import { focusControl, useRevealField } from '@/components/forms/form-scroll-view';
import { FieldControl } from './FieldControl';
import styles from './styles';
import type { FieldProps } from './types';

/** Renders the control for a field record, which provides its value and errors. */
export function Field({ ref, ...record }: FieldProps) {
  const { visibility, noContainer = false, fieldContainerStyle = record.formFieldStyleOverride } = record;
  const containerRef = useRef<ViewInstance>(null);
  const controlRef = useRef<ViewInstance>(null);
  const reveal = useRevealField();
  useImperativeHandle(
    ref,
    () => ({
      focus() {
        const field = containerRef.current ?? controlRef.current;
        if (field) reveal?.(field);
        focusControl(controlRef.current, reveal !== null);
      },
    }),
    [reveal],
  );

  if (visibility === 'hide') return null;
  const element = <FieldControl {...record} controlRef={controlRef} />;
  if (noContainer) return element;
  return (
    <View ref={containerRef} style={[styles().formField, fieldContainerStyle]}>
      {element}
    </View>
  );
}
