import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import styles from './styles';

export interface RadioButtonProps {
  selected?: boolean;
  onChange?: ((selected: true) => void) | null;
  /**
   * Alias of `onChange`. If both are set, only `onChange` is called. If neither is set, the parent row has to
   * handle presses.
   */
  onPress?: ((selected: true) => void) | null;
  disabled?: boolean;
  /** Required when the button handles presses itself. */
  'aria-label'?: string;
}

export function RadioButton({
  selected = false,
  onChange,
  onPress,
  disabled = false,
  'aria-label': label,
}: RadioButtonProps) {
  const sheet = styles({ selected, disabled });
  const handleSelect = onChange ?? onPress;
  const marker = (
    <View style={sheet.marker}>
      <View style={sheet.dot} />
    </View>
  );
  if (!handleSelect) return marker;
  return (
    <PressableView
      style={sheet.touchable}
      activeOpacity={0.8}
      hitSlop={10}
      role="radio"
      aria-label={label}
      aria-checked={selected}
      disabled={disabled}
      onPress={() => handleSelect(true)}
    >
      {marker}
    </PressableView>
  );
}
