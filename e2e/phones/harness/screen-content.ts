import { CONTROL_ROLE_PATTERN, type Element, labelOf, roleOf } from './element-tree';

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

const isHidden = ({ props }: Pick<Element, 'props'>) =>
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
    const visitChildren = () =>
      element.children.flatMap((child) => (typeof child === 'string' ? [] : visitElement(child)));
    if (typeof element.type !== 'string') return visitChildren();
    // Read the props only once, because React searches the tree for them.
    const view = { type: element.type as string, props: element.props };
    if (isHidden(view)) return [];
    if (view.type === 'Text') {
      const text = getPlainText(element);
      content.texts.push(text);
      return [text];
    }
    if (view.type === 'ActivityIndicator') hasSpinner = true;
    const role = roleOf(view);
    const controlIndex = content.controls.length;
    const texts = visitChildren();
    if (!CONTROL_ROLE_PATTERN.test(role)) return texts;
    const { disabled, checked } = view.props.accessibilityState ?? {};
    content.controls.splice(controlIndex, 0, {
      role,
      name: labelOf(view) || texts.join(' '),
      isEnabled: !(disabled || view.props['aria-disabled']),
      isChecked: Boolean(checked || view.props['aria-checked']),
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
