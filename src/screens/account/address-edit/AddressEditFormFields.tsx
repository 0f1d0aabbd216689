import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import { FailureView, type FailureViewProps } from '@/components/feedback/failure-view';
import { Field, type FieldProps } from '@/components/forms/field';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import styles from './styles';

export interface AddressEditFormFieldsProps {
  fields: (FieldProps & { section: string })[];
  /** Set if the country's areas failed to load. The select fields then have no options. */
  areasFailure?: Pick<FailureViewProps, 'failure' | 'onRetry'>;
  positionError: string;
  canSave: boolean;
  saving: boolean;
  deleting: boolean;
  onSave: () => void;
  onDisabledSave?: () => void;
  /** Undefined for a new address, which can't be deleted yet. */
  onDelete?: () => void;
  onFieldFocus?: () => void;
}

export function AddressEditFormFields(props: AddressEditFormFieldsProps) {
  const { fields, areasFailure, positionError, canSave, saving, deleting, onSave, onDelete, onFieldFocus } =
    props;
  return (
    <View style={styles().fields}>
      {areasFailure && (
        <FailureView
          {...areasFailure}
          containerOverride={styles().failure}
          contentViewOverride={styles().failureContent}
        />
      )}
      {fields.map(({ section, ...field }, index) => (
        <Field
          key={field.name}
          {...field}
          onFocus={onFieldFocus}
          fieldContainerStyle={[
            styles().field,
            section !== fields[index - 1]?.section && styles().firstOfSection,
          ]}
        />
      ))}
      <View style={styles().footer}>
        {positionError ? (
          <Text role="alert" style={styles().error}>
            {positionError}
          </Text>
        ) : null}
        <Button
          title={t('screens.addressEdit.button.save')}
          disabled={!canSave}
          loading={saving}
          onPress={onSave}
          onDisabledPress={props.onDisabledSave}
        />
        {onDelete && (
          <Button
            outlined
            title={t('screens.addressEdit.button.delete')}
            disabled={deleting || saving}
            loading={deleting}
            onPress={onDelete}
          />
        )}
      </View>
    </View>
  );
}
