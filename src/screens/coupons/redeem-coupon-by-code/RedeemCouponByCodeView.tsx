/*
 * Shows the bottom sheet with one text field and a submit button. It holds no form state: text,
 * error and loading flag come from the controller, and each edit goes back through `onChangeText`.
 */
import { useRef } from 'react';
import { type TextInputInstance, View } from 'react-native';
import { fieldSheetStyles } from '@/components/checkout/field-sheet-styles';
import { FormInput } from '@/components/forms/form-input';
import { FooterView } from '@/components/layout/footer-view';
import { BottomSheet } from '@/components/overlays/bottom-sheet';
import { t } from '@/core/locale';

export interface RedeemCouponByCodeViewProps {
  visible: boolean;
  redeemToken: string;
  errors?: string;
  loading: boolean;
  onChangeText: (text: string) => void;
  onSubmit: () => void;
  onClose: () => void;
}

/**
 * The keyboard's "done" key and the footer button both call `onSubmit`. Only the button is
 * disabled for an empty code, so the keyboard path relies on the controller to ignore one. While a
 * request runs, the field is locked, which keeps the text equal to the code being sent.
 * Capitalization and correction are off so that the keyboard doesn't alter a code.
 */
export function RedeemCouponByCodeView(props: RedeemCouponByCodeViewProps) {
  const { visible, redeemToken, errors, loading, onChangeText, onSubmit, onClose } = props;
  // Used to focus the field once the sheet reports that it is shown; the input may not be mounted
  // before that.
  const inputRef = useRef<TextInputInstance>(null);
  return (
    <BottomSheet
      visible={visible}
      avoidKeyboard
      title={t('screens.redeemCouponByCode.title')}
      onShow={() => inputRef.current?.focus()}
      onRequestClose={onClose}
    >
      <View style={fieldSheetStyles().content}>
        <FormInput
          inputType="textInput"
          inputRef={inputRef}
          isFieldRequired
          isEditable={!loading}
          placeholder={t('screens.redeemCouponByCode.fields.code.placeholder')}
          value={redeemToken}
          errors={errors}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="done"
          onChangeText={onChangeText}
          onSubmitEditing={onSubmit}
        />
      </View>
      <FooterView
        title={t('screens.redeemCouponByCode.footerView.title')}
        disabled={loading || !redeemToken}
        loading={loading}
        onPress={onSubmit}
        containerStyle={fieldSheetStyles().footer}
      />
    </BottomSheet>
  );
}
