import { CONTROL_ROLE_PATTERN, type Element, isNativeElement, labelOf, roleOf, typeOf } from './element-tree';

export interface Control {
  role: string;
  /** The name that a screen reader announces. */
  name: string;
  isEnabled: boolean;
  isChecked: boolean;
  element: Element;
}

export interface ScreenContent {
  controls: Control[];
  texts: string[];
  /**
   * Whether a control is labelled "Loading", or a spinner is visible and there is nothing to press except
   * tabs and "Back".
   */
  isLoading: boolean;
}

const isHidden = ({ props }: Element) =>
  props['aria-hidden'] ||
  props.accessibilityElementsHidden ||
  props.importantForAccessibility === 'no-hide-descendants' ||
  [props.style].flat(9).some((style) => style?.display === 'none');

const getPlainText = (element: Element | string): string =>
  typeof element === 'string' ? element : element.children.map(getPlainText).join('');

/** Returns the controls and texts inside an element, from top to bottom. */
export function readScreenContent(root: Element): ScreenContent {
  const content: ScreenContent = { controls: [], texts: [], isLoading: false };
  let hasSpinner = false;
  const visitElement = (element: Element): string[] => {
    if (isNativeElement(element) && isHidden(element)) return [];
    if (typeOf(element) === 'Text') {
      const text = getPlainText(element);
      content.texts.push(text);
      return [text];
    }
    if (typeOf(element) === 'ActivityIndicator') hasSpinner = true;
    const { props } = element;
    const role = isNativeElement(element) ? roleOf(element) : '';
    const controlIndex = content.controls.length;
    const texts = element.children.flatMap((child) => (typeof child === 'string' ? [] : visitElement(child)));
    if (!CONTROL_ROLE_PATTERN.test(role)) return texts;
    const { disabled, checked } = props.accessibilityState ?? {};
    content.controls.splice(controlIndex, 0, {
      role,
      name: labelOf(element) || texts.join(' '),
      isEnabled: !(disabled || props['aria-disabled']),
      isChecked: Boolean(checked || props['aria-checked']),
      element,
    });
    return texts;
  };
  visitElement(root);
  const isActionable = ({ role, name, isEnabled }: Control) => isEnabled && role !== 'tab' && name !== 'Back';
  content.isLoading =
    content.controls.some(({ name }) => name.startsWith('Loading')) ||
    (hasSpinner && !content.controls.some(isActionable));
  return content;
}
