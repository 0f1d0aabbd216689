import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { TouchableRow } from '@/components/buttons/touchable-row';
import { RadioButton } from '@/components/forms/radio-button';
import { FooterView } from '@/components/layout/footer-view';
import styles from './styles';

export interface Choice {
  name: string;
  value?: string | null;
}

export interface ChoicePageProps {
  /** The label of the radio group for screen readers. */
  label: string;
  choices: readonly Choice[];
  selectedValue?: string | null;
  submitTitle: string;
  submitting: boolean;
  onSelect: (value: string) => void;
  onSubmit: () => void;
  /** Shown below the choices. */
  children?: ReactNode;
}

/** A screen where the customer selects one of a few values and confirms the selection. */
export function ChoicePage({
  label,
  choices,
  selectedValue,
  submitTitle,
  submitting,
  onSelect,
  onSubmit,
  children,
}: ChoicePageProps) {
  return (
    <View style={styles().page}>
      <ScrollView>
        <View role="radiogroup" aria-label={label}>
          {choices.map(({ name, value }) => (
            <TouchableRow
              key={value}
              role="radio"
              aria-checked={value === selectedValue}
              title={name}
              RowAccessoryComponent={<RadioButton selected={value === selectedValue} />}
              onPress={() => onSelect(value ?? '')}
            />
          ))}
        </View>
        {children}
      </ScrollView>
      <FooterView title={submitTitle} loading={submitting} onPress={onSubmit} />
    </View>
  );
}
