import { useEffect, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { FormInput } from '@/components/forms/form-input';
import { useRevealField } from '@/components/forms/form-scroll-view';
import { RadioButton } from '@/components/forms/radio-button';
import { Text } from '@/components/layout/text';
import { SelectionDialog } from '@/components/pickers/selection-dialog';
import { t } from '@/core/locale';
import type { ReturnRequestReason } from '@/core/records';
import { getSingleLineTitle } from '@/helpers/names';
import { lacksReason, type ReturnChoice, type ReturnEntry } from './return-lines';
import styles from './styles';

interface ReturnLineOptionsProps {
  entry: ReturnEntry;
  reasons: readonly ReturnRequestReason[];
  incompleteEntryKeys: readonly string[];
  onChange: (change: Partial<ReturnChoice>) => void;
}

const KEY_PREFIX = 'screens.returnRequest.itemOption';

/** Lets the customer choose whether to return an order line, how many pieces to return, and why. */
export function ReturnLineOptions({ entry, reasons, incompleteEntryKeys, onChange }: ReturnLineOptionsProps) {
  const { key, orderLine, needReturn, returnQuantity, returnReason } = entry;
  const sheet = styles();
  const containerRef = useRef<ViewInstance>(null);
  const revealField = useRevealField();
  useEffect(() => {
    if (incompleteEntryKeys[0] === key && containerRef.current) revealField?.(containerRef.current);
  }, [incompleteEntryKeys, key, revealField]);

  function openQuantityDialog() {
    const quantityOptions = Array.from({ length: orderLine.returnableQuota ?? 0 }, (_, index) =>
      String(index + 1),
    );
    SelectionDialog.showWithOptions(
      {
        title: t(`${KEY_PREFIX}.returnQuantity.title`),
        list: quantityOptions,
        selectedIndex: returnQuantity - 1,
      },
      ({ index }) => onChange({ returnQuantity: index + 1 }),
    );
  }

  function openReasonDialog() {
    if (reasons.length === 0) return;
    const reasonNames = reasons.map(({ name }) => name ?? '');
    const selectedIndex = returnReason && reasons.indexOf(returnReason);
    SelectionDialog.showWithOptions(
      { title: t(`${KEY_PREFIX}.returnReason.title`), list: reasonNames, selectedIndex },
      ({ index }) => onChange({ returnReason: reasons[index] }),
    );
  }

  const question = t(`${KEY_PREFIX}.returnProduct.title`);
  return (
    <View ref={containerRef} collapsable={false} style={sheet.options}>
      <View
        role="radiogroup"
        aria-label={`${question}: ${getSingleLineTitle(orderLine.sku?.product?.title)}`}
        style={sheet.questionRow}
      >
        <Text style={sheet.questionText}>{question}</Text>
        {[false, true].map((answer) => (
          <PressableView
            key={String(answer)}
            role="radio"
            aria-checked={answer === needReturn}
            activeOpacity={0.5}
            onPress={() => onChange({ needReturn: answer })}
            style={sheet.answerOption}
          >
            <RadioButton selected={answer === needReturn} />
            <Text style={sheet.text}>{t(`${KEY_PREFIX}.returnProduct.${answer ? 'yes' : 'no'}`)}</Text>
          </PressableView>
        ))}
      </View>
      <FormInput
        inputType="other"
        label={t(`${KEY_PREFIX}.returnQuantity.title`)}
        value={String(returnQuantity)}
        textIcon="IconCaretDown"
        onInputBoxPress={openQuantityDialog}
        textInputViewStyleOverride={sheet.quantityInput}
      />
      <FormInput
        inputType="other"
        label={t(`${KEY_PREFIX}.returnReason.title`)}
        value={returnReason?.name}
        placeholder={t(`${KEY_PREFIX}.returnReason.default`)}
        errors={
          incompleteEntryKeys.includes(key) && lacksReason(entry)
            ? t(`${KEY_PREFIX}.returnReason.error`)
            : null
        }
        textIcon="IconCaretDown"
        onInputBoxPress={openReasonDialog}
      />
      <FormInput
        inputType="textInput"
        multiline
        maxLength={100}
        placeholder={t(`${KEY_PREFIX}.remarks.title`)}
        value={entry.returnRemarks}
        onChangeText={(returnRemarks) => onChange({ returnRemarks })}
        textInputViewStyleOverride={sheet.remarkBox}
        textInputStyleOverride={sheet.remarkInput}
      />
    </View>
  );
}
