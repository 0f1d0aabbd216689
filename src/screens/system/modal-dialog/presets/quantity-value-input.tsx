import { useEffect, useRef, useState } from 'react';
import { TextInput, View } from 'react-native';
import { getNumberPadKeyProps } from '@/components/forms/number-pad';
import { CAPPED_FONT_SCALE, Text } from '@/components/layout/text';
import { t } from '@/core/locale';
import type { Preset } from './preset';
import { continueButton, dismissButton } from './preset';
import styles from './styles';

type Problem = 'invalid' | 'outOfRange' | 'tooFew';

function toNumber(value: number | string | null | undefined, otherwise: number) {
  const number = Number(value ?? '');
  return (value ?? '') === '' || Number.isNaN(number) ? otherwise : number;
}

function findProblem(quantity: number, min: number, max: number): Problem | null {
  if (!/^\d+$/.test(String(quantity))) return 'invalid';
  if (quantity >= min && quantity < max + 1) return null;
  return max === Number.POSITIVE_INFINITY ? 'tooFew' : 'outOfRange';
}

/** Asks for a whole number; the dialog stays open until it is a possible one. */
export const quantityValueInput: Preset = ({ params, close }) => {
  const initial = toNumber(params.value, 0);
  const min = toNumber(params.min, 0);
  const max = toNumber(params.max, Number.POSITIVE_INFINITY);
  const [isShown, setShown] = useState(false);
  const [text, setText] = useState('');
  const [problem, setProblem] = useState<Problem | null>(null);

  const quantity = text === '' ? initial : Number(text);
  const submit = () => {
    const found = findProblem(quantity, min, max);
    setProblem(found);
    if (found) return;
    params.onUpdate?.(quantity);
    close();
  };

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const sheet = styles();
  const title = t('screens.modalDialog.modalParams.quantityValueInput.title');
  return {
    title,
    // A phone opens no keyboard for a field that mounts together with its modal.
    onModalShow() {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => setShown(true), 1);
    },
    renderContent: () => (
      <>
        <View style={sheet.fieldBox}>
          {isShown ? (
            <TextInput
              autoFocus
              selectTextOnFocus
              blurOnSubmit={false}
              autoCorrect={false}
              maxFontSizeMultiplier={CAPPED_FONT_SCALE}
              returnKeyType="next"
              keyboardType="number-pad"
              {...getNumberPadKeyProps('next')}
              aria-label={title}
              placeholder={String(initial)}
              placeholderTextColor={sheet.placeholder.color}
              value={text}
              onChangeText={(next) => {
                setProblem(null);
                setText(next);
              }}
              onSubmitEditing={submit}
              style={sheet.field}
            />
          ) : (
            <Text limitsFontScale style={sheet.value}>
              {initial}
            </Text>
          )}
        </View>
        {problem && (
          <Text role="alert" style={sheet.error}>
            {t(`screens.modalDialog.modalParams.quantityValueInput.errors.${problem}`, {
              quantity,
              min,
              max,
            })}
          </Text>
        )}
      </>
    ),
    buttons: [
      { ...continueButton('quantityValueInput', submit), disabled: !isShown, ignoreCloseModal: true },
      dismissButton('quantityValueInput'),
    ],
  };
};
