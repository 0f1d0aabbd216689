import { useId } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { SelectionDialog, SelectionDialogHost } from '@/components/pickers/selection-dialog';
import type { Json } from '@/core/records';
import styles from './styles';

export interface CustomisedDropdownProps {
  list?: readonly Json[] | null;
  /** One of the entries itself. */
  value?: Json;
  /** The field of an entry that names it; without it the entry is its own name. */
  labelKey?: string | null;
  defaultLabel?: string;
  title?: string;
  /** Called with the index of a newly chosen entry. */
  callback?: (index: number) => void;
  /** Called instead of opening the dialog. */
  onPress?: () => void;
  disabled?: boolean;
  forceEnable?: boolean;
  highlight?: boolean;
  anchor?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyleOverride?: StyleProp<TextStyle>;
}

/** A field that lets one of several entries be chosen in a dialog. */
export function CustomisedDropdown({
  list,
  value,
  labelKey,
  defaultLabel = '---',
  title,
  callback,
  onPress,
  disabled = false,
  forceEnable = false,
  highlight = false,
  style,
  textStyleOverride,
}: CustomisedDropdownProps) {
  const hostId = useId();
  const isDisabled = !forceEnable && (disabled || !list || list.length < 2);
  const labelOf = (entry: Json): string => {
    if (entry === undefined || entry === null) return defaultLabel;
    return labelKey ? String(entry[labelKey] ?? '') || defaultLabel : String(entry);
  };
  const open = () => {
    if (onPress) return onPress();
    if (!list) return;
    const chosen = list.indexOf(value);
    SelectionDialog.showWithOptions({ title, list: list.map(labelOf), chosen, hostId }, ({ index }) => {
      if (index !== chosen) callback?.(index);
    });
  };
  const sheet = styles({ highlight, disabled: isDisabled });

  return (
    <>
      <PressableView
        role="button"
        aria-label={[title, labelOf(value)].filter(Boolean).join(', ')}
        disabled={isDisabled}
        onPress={open}
        style={[sheet.field, style]}
      >
        <Text limitsFontScale numberOfLines={1} style={[sheet.label, textStyleOverride]}>
          {labelOf(value)}
        </Text>
        <Icon name="IconDropdown" style={sheet.icon} />
      </PressableView>
      <SelectionDialogHost id={hostId} />
    </>
  );
}
