import {
  Children,
  cloneElement,
  Fragment,
  isValidElement,
  type KeyboardEvent,
  type ReactElement,
  type ReactNode,
  type Ref,
  useState,
} from 'react';
import {
  type GestureResponderEvent,
  type Insets,
  Pressable,
  type PressableProps,
  type StyleProp,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { device } from '@/platform/device';
import { TouchArea, useMinimumHitSlop } from './touch-area';
import { useDisabledState } from './use-disabled-state';

export interface PressableViewProps extends Omit<PressableProps, 'children' | 'style' | 'hitSlop'> {
  /** Each child receives the pressed state as its `pressActive` prop. */
  children?: ReactNode;
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
  activeStyle?: StyleProp<ViewStyle>;
  /** Extends the touch area, which is at least 44 × 44 points by default. */
  hitSlop?: number | Insets;
  ref?: Ref<ViewInstance>;
}

// react-native-web gives every view its own stacking context. Remove it, so that the extended touch area
// stays behind neighbouring controls instead of covering them.
const NO_STACKING_CONTEXT = device.os === 'web' && ({ zIndex: 'auto' } as object);

/**
 * Keys that activate controls, by role. Needed because react-native-web handles Space only for buttons, and
 * Enter on links only if they have an `href`.
 */
const ACTIVATION_KEYS: Partial<Record<string, string>> = {
  checkbox: ' ',
  radio: ' ',
  switch: ' ',
  tab: ' ',
  link: 'Enter',
};

const ARROW_STEPS: Partial<Record<string, number>> = {
  ArrowDown: 1,
  ArrowRight: 1,
  ArrowUp: -1,
  ArrowLeft: -1,
};

/** Returns 1 if a key selects the next radio button, -1 if it selects the previous one, and 0 otherwise. */
export const getRadioStep = ({ key, altKey, ctrlKey, metaKey }: KeyboardEvent) =>
  altKey || ctrlKey || metaKey ? 0 : (ARROW_STEPS[key] ?? 0);

/**
 * Moves the selection within a radio group when an arrow key is pressed, as browsers do for native radio
 * buttons.
 */
function moveRadioSelection(event: KeyboardEvent) {
  const step = getRadioStep(event);
  // Skip keys that an option list has already handled. In these lists, arrow keys only move the focus,
  // because selecting an option would close the list.
  if (!step || event.defaultPrevented) return;
  const radioGroup = (event.currentTarget as HTMLElement).closest('[role=radiogroup]');
  const radios = [
    ...(radioGroup?.querySelectorAll<HTMLElement>('[role=radio]:not([aria-disabled=true])') ?? []),
  ];
  if (!radios.length) return;
  event.preventDefault();
  const nextIndex = radios.indexOf(event.currentTarget as HTMLElement) + step;
  const nextRadio = radios.at(nextIndex % radios.length);
  nextRadio?.focus();
  nextRadio?.click();
}

const getKeyboardProps = ({ role = 'button', disabled, onPress }: PressableViewProps) =>
  device.os === 'web' &&
  ACTIVATION_KEYS[role] &&
  onPress &&
  !disabled &&
  ({
    onKeyDown(event: KeyboardEvent) {
      if (event.target !== event.currentTarget) return;
      if (role === 'radio') moveRadioSelection(event);
      if (event.key !== ACTIVATION_KEYS[role]) return;
      event.preventDefault();
      if (!event.repeat) onPress(event as unknown as GestureResponderEvent);
    },
  } as object);

export function PressableView({
  children,
  activeOpacity = 1,
  style,
  activeStyle,
  hitSlop,
  onPressIn,
  onPressOut,
  onLayout,
  ref,
  ...props
}: PressableViewProps) {
  const viewRef = useDisabledState(ref, props);
  const [pressActive, setPressActive] = useState(false);
  const { minimumHitSlop, measureView } = useMinimumHitSlop(onLayout);
  const needsMeasuring = hitSlop === undefined && device.os !== 'web';
  const handlePressIn = (event: GestureResponderEvent) => {
    setPressActive(true);
    onPressIn?.(event);
  };
  const handlePressOut = (event: GestureResponderEvent) => {
    setPressActive(false);
    onPressOut?.(event);
  };
  const pressedStyle = pressActive && [{ opacity: Math.min(Math.max(activeOpacity, 0), 1) }, activeStyle];

  return (
    <Pressable
      role={props.onPress && props.accessible !== false ? 'button' : undefined}
      {...getKeyboardProps(props)}
      {...props}
      ref={viewRef}
      hitSlop={hitSlop ?? minimumHitSlop}
      onLayout={needsMeasuring ? measureView : onLayout}
      style={[NO_STACKING_CONTEXT, style, pressedStyle]}
      onPressIn={handlePressIn}
      onPressOut={handlePressOut}
    >
      <TouchArea hitSlop={hitSlop} />
      {Children.map(children, (child) =>
        isValidElement(child) && child.type !== Fragment
          ? cloneElement(child as ReactElement<{ pressActive: boolean }>, { pressActive })
          : child,
      )}
    </Pressable>
  );
}
