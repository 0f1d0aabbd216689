import { CONTROL_ROLE, type Element, isNative, labelOf, roleOf, typeOf } from './tree';

export interface Control {
  role: string;
  /** As a screen reader says it. */
  name: string;
  isEnabled: boolean;
  isChecked: boolean;
  element: Element;
}

export interface ScreenContent {
  controls: Control[];
  texts: string[];
  /** A spinner turns where there is nothing else to do yet. */
  isLoading: boolean;
}

const isHidden = ({ props }: Element) =>
  props['aria-hidden'] ||
  props.accessibilityElementsHidden ||
  props.importantForAccessibility === 'no-hide-descendants' ||
  [props.style].flat(9).some((style) => style?.display === 'none');

const plainText = (element: Element | string): string =>
  typeof element === 'string' ? element : element.children.map(plainText).join('');

/** Everything that a customer can press and read there, from top to bottom, in one walk. */
export function readContent(front: Element): ScreenContent {
  const reading: ScreenContent = { controls: [], texts: [], isLoading: false };
  let hasSpinner = false;
  const walk = (element: Element): string[] => {
    if (isNative(element) && isHidden(element)) return [];
    if (typeOf(element) === 'Text') {
      const text = plainText(element);
      reading.texts.push(text);
      return [text];
    }
    if (typeOf(element) === 'ActivityIndicator') hasSpinner = true;
    const { props } = element;
    const role = isNative(element) ? roleOf(element) : '';
    const at = reading.controls.length;
    const texts = element.children.flatMap((child) => (typeof child === 'string' ? [] : walk(child)));
    if (!CONTROL_ROLE.test(role)) return texts;
    const { disabled, checked } = props.accessibilityState ?? {};
    reading.controls.splice(at, 0, {
      role,
      name: labelOf(element) || texts.join(' '),
      isEnabled: !(disabled || props['aria-disabled']),
      isChecked: Boolean(checked || props['aria-checked']),
      element,
    });
    return texts;
  };
  walk(front);
  const isUseful = ({ role, name, isEnabled }: Control) => isEnabled && role !== 'tab' && name !== 'Back';
  reading.isLoading =
    reading.controls.some(({ name }) => name.startsWith('Loading')) ||
    (hasSpinner && !reading.controls.some(isUseful));
  return reading;
}
