/*
 * Wraps a field's control in a spaced container and gives the form a handle for focusing it. The
 * handle first reveals the field in the surrounding scroll view, if there is one, and then focuses
 * the control.
 */
import { useImperativeHandle, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import { focusControl, useRevealField } from '@/components/forms/form-scroll-view';
import { FieldControl } from './FieldControl';
import styles from './styles';
import type { FieldProps } from './types';

/** Renders the form control that a field record describes, with its value and errors. */
export function Field({ ref, ...record }: FieldProps) {
  const { visibility, noContainer = false, fieldContainerStyle = record.formFieldStyleOverride } = record;
  const containerRef = useRef<ViewInstance>(null);
  const controlRef = useRef<ViewInstance>(null);
  const revealField = useRevealField();
  useImperativeHandle(
    ref,
    () => ({
      focus() {
        // With `noContainer`, there is no container view, so the control itself is revealed.
        const fieldView = containerRef.current ?? controlRef.current;
        if (fieldView) revealField?.(fieldView);
        focusControl(controlRef.current, revealField !== null);
      },
    }),
    [revealField],
  );

  // Return after the hooks, so that their order stays the same when a field is hidden or shown
  // again.
  if (visibility === 'hide') return null;
  const control = <FieldControl {...record} controlRef={controlRef} />;
  if (noContainer) return control;
  return (
    <View ref={containerRef} style={[styles().formField, fieldContainerStyle]}>
      {control}
    </View>
  );
}
