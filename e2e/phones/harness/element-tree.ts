import { Platform } from 'react-native';
import type { RunningApp } from './launch';

export type Element = RunningApp['screen']['root'];

export const typeOf = (element: Element) => element.type as string;

function hasAncestorOfType(element: Element, type: string) {
  for (let parent = element.parent; parent; parent = parent.parent) if (typeOf(parent) === type) return true;
  return false;
}

const findModals = (root: Element) => root.findAll((element) => typeOf(element) === 'Modal');

/**
 * Returns the layer that receives touches: the innermost modal, or the root element if no modal is open.
 * Returns null while the modal is opening or closing.
 */
export function getTopmostLayer(root: Element): Element | null {
  const modal = findModals(root).at(-1);
  if (!modal) return root;
  return modal.props.isPresented ? modal : null;
}

const BROWSER_ONLY_STYLE_PATTERN =
  /^((touchAction|fieldSizing|whiteSpace|wordBreak|textIndent|overscroll\w+|scrollSnap\w+|transition\w*): .*|outlineStyle: none|position: (fixed|sticky)|zIndex: auto)$/;

function findBrowserOnlyStyle(style: unknown): string | undefined {
  if (Array.isArray(style)) return style.map(findBrowserOnlyStyle).find(Boolean);
  return Object.entries(style || {})
    .map(([name, value]) => (typeof value === 'string' ? `${name}: ${value}` : ''))
    .find((entry) => BROWSER_ONLY_STYLE_PATTERN.test(entry));
}

/** Returns error messages for elements that work in a browser but fail on a phone. */
export function findNativeErrors(root: Element): string[] {
  // Search the tree only once for all checks, because they run after every test step.
  const elements = root.findAll(isNativeElement);
  const errors = elements
    .flatMap((element) => {
      const texts = typeOf(element) === 'Text' ? [] : getDirectTexts(element);
      return texts.length && !hasAncestorOfType(element, 'Text') ? texts : [];
    })
    .map((text) => `The text "${text}" is outside a Text component.`);
  for (const { props } of elements) {
    const browserOnlyStyle = findBrowserOnlyStyle(props.style);
    if (browserOnlyStyle) errors.push(`The style "${browserOnlyStyle}" works only in browsers.`);
  }
  errors.push(...findAccessibilityErrors(elements));
  if (Platform.OS === 'ios')
    errors.push(...elements.filter(isNumberPadKeyUnlabelled).map(describeUnlabelledKey));
  else if (elements.some(({ props }) => props.caretHidden && !props.value))
    errors.push('Android offers no "Paste" in an empty field with a hidden cursor.');
  const topLevelModals = elements.filter(
    (modal) => typeOf(modal) === 'Modal' && modal.props.visible && !hasAncestorOfType(modal, 'Modal'),
  );
  if (topLevelModals.length > 1)
    errors.push(`${topLevelModals.length} top-level modals are visible at once.`);
  return errors;
}

/**
 * Whether the field opens a number pad, but sets no label for the button above the pad. iOS then shows an
 * English label, or no label if the field reuses the native view of another field
 * (`RCTTextInputComponentView.mm`).
 */
const isNumberPadKeyUnlabelled = ({ props }: Element) =>
  /(number|phone|decimal)-pad$|^numeric$/.test(props.keyboardType) && !props.inputAccessoryViewButtonLabel;
const describeUnlabelledKey = (field: Element) =>
  `The number pad of "${getAccessibleName(field)}" has an unlabelled key. Use getNumberPadKeyProps().`;

export const CONTROL_ROLE_PATTERN = /^(button|link|checkbox|radio|switch|tab)$/;
export const isNativeElement = (element: Element) => typeof element.type === 'string';
export const roleOf = ({ props }: Element): string => props.role ?? props.accessibilityRole ?? '';
const isControl = (element: Element) =>
  isNativeElement(element) && (CONTROL_ROLE_PATTERN.test(roleOf(element)) || typeOf(element) === 'TextInput');

/**
 * Matches the native components that support `aria-label`, according to View.js, Text.js, TextInput.js,
 * Image.android.js and Image.ios.js.
 */
const ARIA_LABEL_TYPE_PATTERN = /^(View|Text|TextInput|Image)$/;
export const labelOf = (element: Element): string =>
  (ARIA_LABEL_TYPE_PATTERN.test(typeOf(element)) && element.props['aria-label']) ||
  element.props.accessibilityLabel;

const getAccessibleName = (element: Element | string): string =>
  typeof element === 'string'
    ? element
    : (isNativeElement(element) && labelOf(element)) || element.children.map(getAccessibleName).join('');

/**
 * Finds an `accessible` view that contains the element, within the same modal. VoiceOver treats such a view
 * as a single element and can't reach the controls inside.
 */
function findAccessibleAncestor(element: Element) {
  for (let parent = element.parent; parent && typeOf(parent) !== 'Modal'; parent = parent.parent) {
    if (typeOf(parent) === 'View' && parent.props.accessible) return parent;
  }
}

const hasFixedHeight = (style: unknown) =>
  typeof Object.assign({}, ...[style].flat(Number.POSITIVE_INFINITY)).height === 'number';

const isHidden = (element: Element | null): boolean =>
  element !== null &&
  ((isNativeElement(element) &&
    (element.props['aria-hidden'] || element.props.accessibilityElementsHidden)) ||
    isHidden(element.parent));

/**
 * Whether Android treats the element as clickable, so that TalkBack stops at it. ReactViewManager.kt makes
 * every focusable view clickable, even if it isn't `accessible`. In View.js, `tabIndex` takes precedence over
 * `focusable`.
 */
const isClickable = ({ props }: Element) =>
  Platform.OS === 'android' && (props.tabIndex === undefined ? props.focusable : props.tabIndex === 0);

/**
 * Returns an error if screen readers ignore the element's label, or if TalkBack stops at the element although
 * it has no name.
 */
function findNameErrors(element: Element): string[] {
  const label = element.props['aria-label'];
  // Skip scroll views. They have labels only for browsers, where a scroll view can receive focus.
  if (label && !labelOf(element) && typeOf(element) !== 'RCTScrollView')
    return [`Screen readers ignore the aria-label "${label}" of a ${typeOf(element)}.`];
  const isClickableWithoutName =
    isClickable(element) && !isControl(element) && !getAccessibleName(element) && !isHidden(element);
  return isClickableWithoutName ? [`TalkBack stops at a clickable ${typeOf(element)} without a name.`] : [];
}

function findAccessibilityErrors(elements: Element[]) {
  const controlErrors = elements.filter(isControl).flatMap((control) => {
    const { props } = control;
    const name = getAccessibleName(control) || props.placeholder;
    const controlDescription = `The ${roleOf(control) || 'field'} "${name ?? ''}"`;
    if (props['aria-hidden'] || props.accessibilityElementsHidden) {
      // On iOS, `accessibilityElementsHidden` hides the children of a view but not the view itself, so
      // VoiceOver may still stop at the view.
      const isReachableByVoiceOver = Platform.OS === 'ios' && typeOf(control) === 'View' && props.accessible;
      return isReachableByVoiceOver ? [`${controlDescription} is hidden, but VoiceOver stops there.`] : [];
    }
    if (typeOf(control) === 'TextInput' && hasFixedHeight(props.style) && !props.maxFontSizeMultiplier) {
      return [`${controlDescription} cuts off large text.`];
    }
    const accessibleAncestor = findAccessibleAncestor(control);
    if (accessibleAncestor)
      return [
        `${controlDescription} can't be reached by screen readers inside "${getAccessibleName(accessibleAncestor)}".`,
      ];
    if (typeOf(control) === 'View' && !props.accessible) return [`${controlDescription} is not accessible.`];
    return name ? [] : [`${controlDescription} has no name.`];
  });
  return [...elements.flatMap(findNameErrors), ...controlErrors];
}

/** Returns the strings that are rendered directly in a native view, not in a nested native view. */
function getDirectTexts(element: Element): string[] {
  return element.children.flatMap((child: Element | string) => {
    if (typeof child === 'string') return child ? [child] : [];
    return typeof child.type === 'string' ? [] : getDirectTexts(child);
  });
}
