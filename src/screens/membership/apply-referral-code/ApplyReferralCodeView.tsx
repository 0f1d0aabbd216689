/*
 * Lays out the referral code form with a title, a description and a submit button. It holds no
 * state: the controller supplies the fields, including whether they are disabled, and handles the
 * press.
 */
import { View } from 'react-native';
import { Button } from '@/components/buttons/button';
import type { FieldProps } from '@/components/forms/field';
import { FormPage } from '@/components/forms/form-page/FormPage';
import { Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import styles from './styles';

export interface ApplyReferralCodeViewProps {
  fields: readonly FieldProps[];
  /**
   * Disables the button as well as showing progress, so that a second press can't start another
   * save.
   */
  loading: boolean;
  /** Whether the customer has applied a referral code. This is possible only once. */
  isApplied: boolean;
  onSubmit: () => void;
}

/**
 * `isApplied` affects only the button here. The input is locked separately, through the `disabled`
 * property inside `fields`.
 */
export function ApplyReferralCodeView({ fields, loading, isApplied, onSubmit }: ApplyReferralCodeViewProps) {
  return (
    <FormPage
      fields={fields}
      header={
        <View style={styles().header}>
          <Text role="heading" aria-level={2} style={styles().title}>
            {t('screens.applyReferralCode.title')}
          </Text>
          <Text style={styles().description}>{t('screens.applyReferralCode.description')}</Text>
        </View>
      }
    >
      <Button
        fullWidth
        title={t('screens.applyReferralCode.buttons.submit')}
        disabled={loading || isApplied}
        loading={loading}
        onPress={onSubmit}
      />
    </FormPage>
  );
}
