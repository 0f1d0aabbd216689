/*
 * Draws the delivery note sheet, with a multiline input and the apply button in one scroll view.
 * The note and the loading state come from the props, and edits go back through the callbacks. The
 * layout adds its own sizes to the styles that the field sheets share.
 */
import { ScrollView, View } from 'react-native';
import { fieldSheetStyles } from '@/components/checkout/field-sheet-styles';
import { FormInput } from '@/components/forms/form-input';
import { FooterView } from '@/components/layout/footer-view';
import { BottomSheet } from '@/components/overlays/bottom-sheet';
import { t } from '@/core/locale';
import { createStyleFactory, ScreenHeight } from '@/theme';

export interface ApplyDeliveryNoteViewProps {
  visible: boolean;
  /**
   * `null` if the sheet was opened without a note and nothing has been typed yet.
   */
  note: string | null;
  loading: boolean;
  onChangeText: (text: string) => void;
  onApply: () => void;
  onClose: () => void;
  onHidden: () => void;
}

/**
 * `content` and `footer` come from the shared styles in the second function. The automatic heights
 * let the box grow with the input, which stays between 120 and 200 high. The content fills at
 * least half the screen, so a height of 800 gives 400.
 */
const styles = createStyleFactory(
  (screenHeight: number) => ({
    scrollContent: { minHeight: screenHeight / 2 },
    inputBox: { height: 'auto', paddingVertical: 10 },
    input: { height: 'auto', minHeight: 120, maxHeight: 200 },
  }),
  () => fieldSheetStyles(),
);

/**
 * Taps have to be `handled` by the scroll view's children, or the first tap on the button would
 * only dismiss the keyboard. The button is disabled only while loading, so an empty note reaches
 * `onApply` too.
 */
export function ApplyDeliveryNoteView({ loading, ...props }: ApplyDeliveryNoteViewProps) {
  const sheet = styles(ScreenHeight());
  const title = t('screens.applyDeliveryNote.title');
  return (
    <BottomSheet
      visible={props.visible}
      title={title}
      avoidKeyboard
      onRequestClose={props.onClose}
      onHidden={props.onHidden}
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={sheet.scrollContent}>
        <View style={sheet.content}>
          <FormInput
            inputType="textInput"
            aria-label={title}
            placeholder={t('screens.applyDeliveryNote.fields.deliveryNote.placeholder')}
            value={props.note}
            multiline
            maxLength={250}
            isFieldRequired
            textInputViewStyleOverride={sheet.inputBox}
            textInputViewErrorStyleOverride={sheet.inputBox}
            textInputStyleOverride={sheet.input}
            textInputErrorStyleOverride={sheet.input}
            onChangeText={props.onChangeText}
          />
        </View>
        <FooterView
          title={t('screens.applyDeliveryNote.footerView.title')}
          disabled={loading}
          loading={loading}
          containerStyle={sheet.footer}
          onPress={props.onApply}
        />
      </ScrollView>
    </BottomSheet>
  );
}
