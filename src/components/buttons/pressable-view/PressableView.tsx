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
import { useDisabledState } from './disabled-state';
import { TouchArea, useMeasuredReach } from './touch-area';

export interface PressableViewProps extends Omit<PressableProps, 'children' | 'style' | 'hitSlop'> {
  /** Each child gets the pressed state as its `pressActive` prop. */
  children?: ReactNode;
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
  activeStyle?: StyleProp<ViewStyle>;
  /** Extends the touch area; by default it grows to 44 points in both directions. */
  hitSlop?: number | Insets;
  ref?: Ref<ViewInstance>;
}

// Without a stacking context of its own, the extended touch area stays behind neighbouring controls.
const LAYER = device.os === 'web' && ({ zIndex: 'auto' } as object);

/**
 * Keys that react-native-web does not handle: its Space presses only buttons, and its Enter only links with an
 * `href`.
 */
const KEYS: Partial<Record<string, string>> = {
  checkbox: ' ',
  radio: ' ',
  switch: ' ',
  tab: ' ',
  link: 'Enter',
};

const ARROWS: Partial<Record<string, number>> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };

/** The arrow keys choose the next radio button of a group, as they do among a browser's own. */
function turnTo(event: KeyboardEvent) {
  const step = ARROWS[event.key];
  // A menu, which closes on a choice, has moved the focus already.
  if (!step || event.defaultPrevented || event.altKey || event.ctrlKey || event.metaKey) return;
  const group = (event.currentTarget as HTMLElement).closest('[role=radiogroup]');
  const radios = [...(group?.querySelectorAll<HTMLElement>('[role=radio]:not([aria-disabled=true])') ?? [])];
  if (!radios.length) return;
  event.preventDefault();
  const place = radios.indexOf(event.currentTarget as HTMLElement) + step;
  const next = radios.at(place % radios.length);
  next?.focus();
  next?.click();
}

const byKey = ({ role = 'button', disabled, onPress }: PressableViewProps) =>
  device.os === 'web' &&
  KEYS[role] &&
  onPress &&
  !disabled &&
  ({
    onKeyDown(event: KeyboardEvent) {
      if (event.target !== event.currentTarget) return;
      if (role === 'radio') turnTo(event);
      if (event.key !== KEYS[role]) return;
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
  const view = useDisabledState(ref, props);
  const [pressActive, setPressActive] = useState(false);
  const { reach, measure } = useMeasuredReach(onLayout);
  const measured = hitSlop === undefined && device.os !== 'web';
  const pressIn = (event: GestureResponderEvent) => {
    setPressActive(true);
    onPressIn?.(event);
  };
  const pressOut = (event: GestureResponderEvent) => {
    setPressActive(false);
    onPressOut?.(event);
  };
  const pressed = pressActive && [{ opacity: Math.min(Math.max(activeOpacity, 0), 1) }, activeStyle];

  return (
    <Pressable
      role={props.onPress && props.accessible !== false ? 'button' : undefined}
      {...byKey(props)}
      {...props}
      ref={view}
      hitSlop={hitSlop ?? reach}
      onLayout={measured ? measure : onLayout}
      style={[LAYER, style, pressed]}
      onPressIn={pressIn}
      onPressOut={pressOut}
    >
      <TouchArea reach={hitSlop} />
      {Children.map(children, (child) =>
        isValidElement(child) && child.type !== Fragment
          ? cloneElement(child as ReactElement<{ pressActive: boolean }>, { pressActive })
          : child,
      )}
    </Pressable>
  );
}
