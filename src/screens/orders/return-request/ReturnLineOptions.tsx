import { useEffect, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { FormInput } from '@/components/forms/form-input';
import { useReveal } from '@/components/forms/form-scroll-view';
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
  keysWithoutReason: readonly string[];
  onChange: (change: Partial<ReturnChoice>) => void;
}

const KEYS = 'screens.returnRequest.itemOption';

/** Whether to return one order line, how many pieces and why. */
export function ReturnLineOptions({ entry, reasons, keysWithoutReason, onChange }: ReturnLineOptionsProps) {
  const { key, orderLine, needReturn, returnQuantity, returnReason } = entry;
  const sheet = styles();
  const block = useRef<ViewInstance>(null);
  const reveal = useReveal();
  useEffect(() => {
    if (keysWithoutReason[0] === key && block.current) reveal?.(block.current);
  }, [keysWithoutReason, key, reveal]);

  function chooseQuantity() {
    const list = Array.from({ length: orderLine.returnableQuota ?? 0 }, (_, index) => String(index + 1));
    SelectionDialog.showWithOptions(
      { title: t(`${KEYS}.returnQuantity.title`), list, chosen: returnQuantity - 1 },
      ({ index }) => onChange({ returnQuantity: index + 1 }),
    );
  }

  function chooseReason() {
    if (reasons.length === 0) return;
    const list = reasons.map(({ name }) => name ?? '');
    const chosen = returnReason && reasons.indexOf(returnReason);
    SelectionDialog.showWithOptions({ title: t(`${KEYS}.returnReason.title`), list, chosen }, ({ index }) =>
      onChange({ returnReason: reasons[index] }),
    );
  }

  const question = t(`${KEYS}.returnProduct.title`);
  return (
    <View ref={block} collapsable={false} style={sheet.options}>
      <View
        role="radiogroup"
        aria-label={`${question}: ${getSingleLineTitle(orderLine.sku?.product?.title)}`}
        style={sheet.question}
      >
        <Text style={sheet.questionText}>{question}</Text>
        {[false, true].map((answer) => (
          <PressableView
            key={String(answer)}
            role="radio"
            aria-checked={answer === needReturn}
            activeOpacity={0.5}
            onPress={() => onChange({ needReturn: answer })}
            style={sheet.answer}
          >
            <RadioButton selected={answer === needReturn} />
            <Text style={sheet.text}>{t(`${KEYS}.returnProduct.${answer ? 'yes' : 'no'}`)}</Text>
          </PressableView>
        ))}
      </View>
      <FormInput
        inputType="other"
        label={t(`${KEYS}.returnQuantity.title`)}
        value={String(returnQuantity)}
        textIcon="IconCaretDown"
        onInputBoxPress={chooseQuantity}
        textInputViewStyleOverride={sheet.quantity}
      />
      <FormInput
        inputType="other"
        label={t(`${KEYS}.returnReason.title`)}
        value={returnReason?.name}
        placeholder={t(`${KEYS}.returnReason.default`)}
        errors={
          keysWithoutReason.includes(key) && lacksReason(entry) ? t(`${KEYS}.returnReason.error`) : null
        }
        textIcon="IconCaretDown"
        onInputBoxPress={chooseReason}
      />
      <FormInput
        inputType="textInput"
        multiline
        maxLength={100}
        placeholder={t(`${KEYS}.remarks.title`)}
        value={entry.returnRemarks}
        onChangeText={(returnRemarks) => onChange({ returnRemarks })}
        textInputViewStyleOverride={sheet.remarkBox}
        textInputStyleOverride={sheet.remark}
      />
    </View>
  );
}
