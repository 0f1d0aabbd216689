/*
 * Draws the promo code sheet with one input and a footer button. The text, error and busy state
 * come from the props, and user input goes back through the callbacks. The keyboard's done key,
 * the end of editing and the button all lead to `onSearch`. The handler therefore has to accept
 * calls with blank text too, although the button is disabled for it.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { fieldSheetStyles as styles } from '@/components/checkout/field-sheet-styles';
import { type FocusTarget, FormInput } from '@/components/forms/form-input';
import { FooterView } from '@/components/layout/footer-view';
import { BottomSheet } from '@/components/overlays/bottom-sheet';
import { t } from '@/core/locale';

export interface ApplyCouponViewProps {
  visible: boolean;
  text: string;
  /**
   * An empty string means that there is no error to show.
   */
  errors: string;
  /** Whether the promo code is being validated or applied. */
  isBusy: boolean;
  onChangeText: (text: string) => void;
  onSearch: () => void;
  onClose: () => void;
  /**
   * Follows `onClose` once the sheet is hidden. The controller leaves the route only here, because
   * `onClose` merely starts the hiding.
   */
  onHidden: () => void;
}

export function ApplyCouponView({ text, isBusy, onSearch, ...props }: ApplyCouponViewProps) {
  // Lets `onShow` focus the input as soon as the sheet appears, so that the customer can type
  // without tapping it first.
  const inputRef = useRef<FocusTarget>(null);
  const title = t('screens.applyCoupon.title');
  return (
    <BottomSheet
      visible={props.visible}
      title={title}
      avoidKeyboard
      onShow={() => inputRef.current?.focus()}
      onRequestClose={props.onClose}
      onHidden={props.onHidden}
    >
      <View style={styles().content}>
        <FormInput
          inputType="textInput"
          inputRef={inputRef}
          aria-label={t('screens.checkout.coupons.promoCodeTitle')}
          placeholder={t('screens.applyCoupon.fields.couponToken.placeholder')}
          value={text}
          errors={props.errors}
          isFieldRequired
          isEditable={!isBusy}
          autoCapitalize="none"
          returnKeyType="done"
          onChangeText={props.onChangeText}
          onSubmitEditing={onSearch}
          onEndEditing={onSearch}
        />
      </View>
      <FooterView
        title={t('screens.applyCoupon.footerView.title')}
        disabled={isBusy || !text.trim()}
        loading={isBusy}
        containerStyle={styles().footer}
        onPress={onSearch}
      />
    </BottomSheet>
  );
}
