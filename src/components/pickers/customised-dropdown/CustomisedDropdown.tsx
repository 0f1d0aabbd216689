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
  /** The selected entry of `list`. */
  value?: Json;
  /** The field that contains an entry's label. If omitted, the entries themselves are the labels. */
  labelKey?: string | null;
  defaultLabel?: string;
  title?: string;
  /** Called with the index of the selected entry, unless it was already selected. */
  callback?: (index: number) => void;
  /** If set, pressing the field calls this instead of opening the dialog. */
  onPress?: () => void;
  disabled?: boolean;
  forceEnable?: boolean;
  highlight?: boolean;
  anchor?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyleOverride?: StyleProp<TextStyle>;
}

/** A dropdown field that opens its list of entries in a dialog. */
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
  const getLabel = (entry: Json): string => {
    if (entry === undefined || entry === null) return defaultLabel;
    return labelKey ? String(entry[labelKey] ?? '') || defaultLabel : String(entry);
  };
  const openDialog = () => {
    if (onPress) return onPress();
    if (!list) return;
    const selectedIndex = list.indexOf(value);
    SelectionDialog.showWithOptions(
      { title, list: list.map(getLabel), selectedIndex, hostId },
      ({ index }) => {
        if (index !== selectedIndex) callback?.(index);
      },
    );
  };
  const sheet = styles({ highlight, disabled: isDisabled });

  return (
    <>
      <PressableView
        role="button"
        aria-label={[title, getLabel(value)].filter(Boolean).join(', ')}
        disabled={isDisabled}
        onPress={openDialog}
        style={[sheet.field, style]}
      >
        <Text limitsFontScale numberOfLines={1} style={[sheet.label, textStyleOverride]}>
          {getLabel(value)}
        </Text>
        <Icon name="IconDropdown" style={sheet.icon} />
      </PressableView>
      <SelectionDialogHost id={hostId} />
    </>
  );
}
