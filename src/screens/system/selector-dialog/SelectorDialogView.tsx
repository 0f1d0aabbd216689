/*
 * Renders a modal sheet with a header above a list of selectable rows. It keeps no state: the
 * parent controls `visible` and `rows`, and presses go back to it through callbacks. `dismissable`
 * adds the close button and the press outside, but the layer's back action calls `onClose` either
 * way.
 */
import { View } from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { ModalLayer } from '@/components/overlays/modal-layer';
import { SelectorRows, selectorSheetStyles } from '@/components/pickers/selector-sheet';
import { t } from '@/core/locale';
import type { SelectorRow } from '@/core/routes';
import { useWindow } from '@/platform/window';

export interface SelectorDialogViewProps {
  visible: boolean;
  title?: string;
  rows: SelectorRow[];
  dismissable: boolean;
  /**
   * The button appears only if `text` isn't empty, so `onPress` alone shows nothing.
   */
  headerRight?: { text?: string; onPress: () => void };
  /**
   * Gets the row's position in `rows`, not its `value`, which a row may lack.
   */
  onSelect: (index: number) => void;
  onClose: () => void;
}

export function SelectorDialogView({
  visible,
  title,
  rows,
  dismissable,
  headerRight,
  onSelect,
  onClose,
}: SelectorDialogViewProps) {
  // The bottom inset becomes padding of the list's container, which keeps the rows above the area
  // that the system uses.
  const { insets } = useWindow();
  const styles = selectorSheetStyles();
  // The overlay ignores touches, so it doesn't catch presses meant for what lies beneath it.
  // `title` labels the layer and the rows as well as being the heading.
  return (
    <ModalLayer
      visible={visible}
      animation="slide"
      label={title}
      onSheetBack={onClose}
      onPressOutside={dismissable ? onClose : undefined}
    >
      <View pointerEvents="none" style={styles.overlay} />
      <View style={styles.header}>
        {dismissable && (
          <PressableView
            role="button"
            aria-label={t('ui.alert.close')}
            activeOpacity={0.5}
            onPress={onClose}
            style={styles.boxIcon}
          >
            <Icon name="IconCross" style={styles.closeButtonIcon} />
          </PressableView>
        )}
        <Text limitsFontScale role="heading" numberOfLines={1} style={styles.headerText}>
          {title}
        </Text>
        {headerRight?.text ? (
          <PressableView
            role="button"
            activeOpacity={0.5}
            onPress={headerRight.onPress}
            style={styles.headerRight}
          >
            <Text limitsFontScale numberOfLines={1} style={styles.headerRightText}>
              {headerRight.text}
            </Text>
          </PressableView>
        ) : null}
      </View>
      <View style={[styles.container, { paddingBottom: insets.bottom }]}>
        <SelectorRows rows={rows} label={title} onSelect={onSelect} />
      </View>
    </ModalLayer>
  );
}
