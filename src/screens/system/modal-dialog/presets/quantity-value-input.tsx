/*
 * Builds a dialog that asks for a quantity, checks it against a minimum and a maximum and hands it
 * to the caller's `onUpdate`. The preset calls hooks, so it must run during a component's render.
 * When the modal is shown, a short timer swaps the static number for an input and enables the
 * continue button. That button and the keyboard's submit key both run `submit`.
 */
import { useEffect, useRef, useState } from 'react';
import { TextInput, View } from 'react-native';
import { getAccessoryButtonProps } from '@/components/forms/number-pad';
import { CAPPED_FONT_SCALE, Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import type { Preset } from './preset';
import { createContinueButton, createDismissButton } from './preset';
import styles from './styles';

/**
 * Each value is also the last part of a translation key under `quantityValueInput.errors`, so a
 * new value needs a text there.
 */
type QuantityError = 'invalid' | 'outOfRange' | 'tooFew';

/**
 * Null, undefined, '' and text such as 'abc' give the fallback, while '5' gives 5. The check for
 * '' is needed because `Number('')` is 0, which would turn a missing maximum into 0.
 */
function toNumber(value: number | string | null | undefined, fallback: number) {
  const number = Number(value ?? '');
  return (value ?? '') === '' || Number.isNaN(number) ? fallback : number;
}

function validateQuantity(quantity: number, min: number, max: number): QuantityError | null {
  // Tests the number's text, so negative numbers, fractions, NaN and numbers printed with an
  // exponent are invalid.
  if (!/^\d+$/.test(String(quantity))) return 'invalid';
  // Both limits are allowed. With a minimum of 1 and a maximum of 5, 5 passes because it is below
  // 6, and 6 fails.
  if (quantity >= min && quantity < max + 1) return null;
  // Without a maximum, only a quantity below the minimum gets here.
  return max === Number.POSITIVE_INFINITY ? 'tooFew' : 'outOfRange';
}

/** Asks for a quantity. If the quantity is invalid, the dialog shows an error and stays open. */
export const quantityValueInput: Preset = ({ params, close }) => {
  const initialQuantity = toNumber(params.value, 0);
  const min = toNumber(params.min, 0);
  const max = toNumber(params.max, Number.POSITIVE_INFINITY);
  const [isModalVisible, setModalVisible] = useState(false);
  const [text, setText] = useState('');
  const [quantityError, setQuantityError] = useState<QuantityError | null>(null);

  // An empty field stands for the initial quantity, which is also the placeholder. Submitting
  // without typing therefore checks and returns that number.
  const quantity = text === '' ? initialQuantity : Number(text);
  // Has to call `close` itself, because the continue button sets `ignoreCloseModal` to stay open
  // after an error.
  const submit = () => {
    const newError = validateQuantity(quantity, min, max);
    setQuantityError(newError);
    if (newError) return;
    params.onUpdate?.(quantity);
    close();
  };

  const timerRef = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Cancels a pending timer on unmount, so that it can't set state afterwards.
  useEffect(() => () => clearTimeout(timerRef.current), []);

  const sheet = styles();
  const title = t('screens.modalDialog.modalParams.quantityValueInput.title');
  return {
    title,
    // Mount the input only after the modal is visible. Otherwise, phones don't open the keyboard.
    onModalShow() {
      // If the modal is shown again before the timer fires, only the newest timer may remain.
      clearTimeout(timerRef.current);
      timerRef.current = setTimeout(() => setModalVisible(true), 1);
    },
    renderContent: () => (
      <>
        <View style={sheet.fieldBox}>
          {isModalVisible ? (
            <TextInput
              autoFocus
              selectTextOnFocus
              blurOnSubmit={false}
              autoCorrect={false}
              maxFontSizeMultiplier={CAPPED_FONT_SCALE}
              returnKeyType="next"
              keyboardType="number-pad"
              {...getAccessoryButtonProps('next')}
              aria-label={title}
              placeholder={String(initialQuantity)}
              placeholderTextColor={sheet.placeholder.color}
              value={text}
              onChangeText={(newText) => {
                // The error belongs to the last submitted text, so typing hides it until the next
                // submit.
                setQuantityError(null);
                setText(newText);
              }}
              onSubmitEditing={submit}
              style={sheet.field}
            />
          ) : (
            <Text limitsFontScale style={sheet.value}>
              {initialQuantity}
            </Text>
          )}
        </View>
        {quantityError && (
          <Text role="alert" style={sheet.error}>
            {t(`screens.modalDialog.modalParams.quantityValueInput.errors.${quantityError}`, {
              quantity,
              min,
              max,
            })}
          </Text>
        )}
      </>
    ),
    buttons: [
      {
        ...createContinueButton('quantityValueInput', submit),
        disabled: !isModalVisible,
        ignoreCloseModal: true,
      },
      createDismissButton('quantityValueInput'),
    ],
  };
};
