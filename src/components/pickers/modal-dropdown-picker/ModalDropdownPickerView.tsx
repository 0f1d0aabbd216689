/*
 * Draws a field and, once it is pressed, a list of options in a modal layer. Opening takes two
 * steps: the layer first lays out an empty container, and that layout event starts the measuring
 * that gives the list its frame. Selecting an option, pressing outside and going back share one
 * closing function, so `onDropdownWillHide` can refuse any of them. The parent owns the label; the
 * highlight kept here matters only when the label matches no option.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { PressableView } from '@/components/buttons/pressable-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { ModalLayer } from '@/components/overlays/modal-layer';
import { Popup } from './Popup';
import { type Frame, getPopupFrame } from './popup-frame';
import styles from './styles';

export interface DropdownHandle {
  show: () => void;
  hide: () => void;
  /** Highlights an option without calling `onSelect`. */
  select: (index: number) => void;
}

export interface ModalDropdownPickerViewProps {
  label: string;
  placeholder: string;
  options: readonly string[];
  /**
   * Replaces the measured width of the field when the list's frame is computed.
   */
  width: number;
  onFieldLayout: (event: LayoutChangeEvent) => void;
  /**
   * Called after the attempt to close, even if `onDropdownWillHide` kept the list open.
   */
  onSelect?: (index: number, text: string) => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  dropdownStyle?: StyleProp<ViewStyle>;
  /** Adjusts the computed position and size of the list. */
  adjustFrame?: (frame: Frame) => Partial<Frame>;
  /** Return false to keep the list closed. */
  onDropdownWillShow?: () => boolean | undefined;
  /** Return false to keep the list open. */
  onDropdownWillHide?: () => boolean | undefined;
  ref?: Ref<DropdownHandle>;
}

/**
 * Wraps the callback in a promise so that two measurements can be awaited in turn. For a null view
 * the promise stays pending.
 */
const measureInWindow = (view: ViewInstance | null) =>
  new Promise<Frame>((resolve) => {
    view?.measureInWindow((left, top, width, height) => resolve({ left, top, width, height }));
  });

export function ModalDropdownPickerView({
  label,
  placeholder,
  options,
  width,
  onFieldLayout,
  onSelect,
  disabled = false,
  style,
  dropdownStyle,
  adjustFrame,
  onDropdownWillShow,
  onDropdownWillHide,
  ref,
}: ModalDropdownPickerViewProps) {
  const [isOpen, setOpen] = useState(false);
  const [highlightedIndex, setHighlightedIndex] = useState(-1);
  // While this is null the list is not rendered, so it does not appear before its position is
  // known.
  const [popupFrame, setPopupFrame] = useState<Frame | null>(null);
  const fieldRef = useRef<ViewInstance>(null);
  const containerRef = useRef<ViewInstance>(null);

  const show = () => {
    // Only an explicit false refuses. A missing callback or one that returns undefined lets the
    // list open.
    if (onDropdownWillShow?.() !== false) setOpen(true);
  };
  const hide = () => {
    if (onDropdownWillHide?.() === false) return;
    setOpen(false);
    // Drops the old frame, so that the next opening waits for a new measurement in case the field
    // has moved.
    setPopupFrame(null);
  };
  // Without a dependency array the handle is renewed after each render, so `show` and `hide` use
  // the current callbacks.
  useImperativeHandle(ref, () => ({ show, hide, select: setHighlightedIndex }));

  const updatePopupFrame = async () => {
    const containerFrame = await measureInWindow(containerRef.current);
    const computedFrame = getPopupFrame(
      { ...(await measureInWindow(fieldRef.current)), width },
      containerFrame,
      options.length,
    );
    // Fields from `adjustFrame` override the computed ones. Returning only `{ width: 200 }` keeps
    // the computed left, top and height.
    setPopupFrame({ ...computedFrame, ...adjustFrame?.(computedFrame) });
  };

  return (
    <View ref={fieldRef} onLayout={onFieldLayout} style={[styles().field, style]}>
      <PressableView
        role="button"
        aria-label={label || placeholder || undefined}
        aria-expanded={isOpen}
        disabled={disabled}
        onPress={show}
        style={styles().trigger}
      >
        <View style={styles().labelArea}>
          <Text limitsFontScale numberOfLines={2} style={label ? styles().label : styles().placeholder}>
            {label || placeholder}
          </Text>
        </View>
        <View style={styles().iconBox}>
          <Icon name="IconDropdown" style={styles().icon} />
        </View>
      </PressableView>
      <ModalLayer visible={isOpen} label={placeholder || label} onSheetBack={hide} onPressOutside={hide}>
        <View
          ref={containerRef}
          onLayout={updatePopupFrame}
          pointerEvents="box-none"
          style={StyleSheet.absoluteFill}
        >
          {popupFrame && (
            <Popup
              options={options}
              selectedIndex={options.includes(label) ? options.indexOf(label) : highlightedIndex}
              style={[styles().popup, popupFrame, dropdownStyle]}
              onSelect={(index) => {
                setHighlightedIndex(index);
                hide();
                onSelect?.(index, options[index]!);
              }}
            />
          )}
        </View>
      </ModalLayer>
    </View>
  );
}
