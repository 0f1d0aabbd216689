import { Platform } from 'react-native';
import type { RunningApp } from './launch';

export type Element = RunningApp['screen']['root'];

export const typeOf = (element: Element) => element.type as string;

function isInside(element: Element, type: string) {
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

const BROWSER_ONLY_STYLE =
  /^((touchAction|fieldSizing|whiteSpace|wordBreak|textIndent|overscroll\w+|scrollSnap\w+|transition\w*): .*|outlineStyle: none|position: (fixed|sticky)|zIndex: auto)$/;

function findBrowserOnlyStyle(style: unknown): string | undefined {
  if (Array.isArray(style)) return style.map(findBrowserOnlyStyle).find(Boolean);
  return Object.entries(style || {})
    .map(([name, value]) => (typeof value === 'string' ? `${name}: ${value}` : ''))
    .find((entry) => BROWSER_ONLY_STYLE.test(entry));
}

/** Returns error messages for elements that work in a browser but fail on a phone. */
export function findNativeErrors(root: Element): string[] {
  // Search the tree only once for all checks, because they run after every test step.
  const elements = root.findAll(isNative);
  const errors = elements
    .flatMap((element) => {
      const texts = typeOf(element) === 'Text' ? [] : getDirectTexts(element);
      return texts.length && !isInside(element, 'Text') ? texts : [];
    })
    .map((text) => `The text "${text}" is outside a Text component.`);
  for (const { props } of elements) {
    const browserStyle = findBrowserOnlyStyle(props.style);
    if (browserStyle) errors.push(`The style "${browserStyle}" works only in browsers.`);
  }
  errors.push(...findAccessibilityErrors(elements));
  if (Platform.OS === 'ios')
    errors.push(...elements.filter(isNumberPadKeyUnlabelled).map(describeUnlabelledKey));
  else if (elements.some(({ props }) => props.caretHidden && !props.value))
    errors.push('Android offers no "Paste" in an empty field with a hidden cursor.');
  const topLevelModals = elements.filter(
    (modal) => typeOf(modal) === 'Modal' && modal.props.visible && !isInside(modal, 'Modal'),
  );
  if (topLevelModals.length > 1)
    errors.push(`${topLevelModals.length} top-level modals are visible at once.`);
  return errors;
}

/**
 * Whether the app has not set a label for the key above a number pad. iOS then labels the key in English, or
 * leaves it blank if it reuses the native view of another field (`RCTTextInputComponentView.mm`).
 */
const isNumberPadKeyUnlabelled = ({ props }: Element) =>
  /(number|phone|decimal)-pad$|^numeric$/.test(props.keyboardType) && !props.inputAccessoryViewButtonLabel;
const describeUnlabelledKey = (field: Element) =>
  `The number pad of "${nameOf(field)}" has an unlabelled key. Use getNumberPadKeyProps().`;

export const CONTROL_ROLE = /^(button|link|checkbox|radio|switch|tab)$/;
export const isNative = (element: Element) => typeof element.type === 'string';
export const roleOf = ({ props }: Element): string => props.role ?? props.accessibilityRole ?? '';
const isControl = (element: Element) =>
  isNative(element) && (CONTROL_ROLE.test(roleOf(element)) || typeOf(element) === 'TextInput');

/**
 * Matches the only components that pass `aria-label` on to the system (View.js, Text.js, TextInput.js,
 * Image.android.js and Image.ios.js).
 */
const ARIA_LABEL_TYPES = /^(View|Text|TextInput|Image)$/;
export const labelOf = (element: Element): string =>
  (ARIA_LABEL_TYPES.test(typeOf(element)) && element.props['aria-label']) || element.props.accessibilityLabel;

const nameOf = (element: Element | string): string =>
  typeof element === 'string'
    ? element
    : (isNative(element) && labelOf(element)) || element.children.map(nameOf).join('');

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
  ((isNative(element) && (element.props['aria-hidden'] || element.props.accessibilityElementsHidden)) ||
    isHidden(element.parent));

/**
 * Whether TalkBack stops at an element because it is clickable. ReactViewManager.kt makes every focusable
 * view clickable, even if it isn't `accessible`. In View.js, `tabIndex` takes precedence over `focusable`.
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
  const isUnnamedStop = isClickable(element) && !isControl(element) && !nameOf(element) && !isHidden(element);
  return isUnnamedStop ? [`TalkBack stops at a clickable ${typeOf(element)} without a name.`] : [];
}

function findAccessibilityErrors(elements: Element[]) {
  const controlErrors = elements.filter(isControl).flatMap((control) => {
    const { props } = control;
    const name = nameOf(control) || props.placeholder;
    const subject = `The ${roleOf(control) || 'field'} "${name ?? ''}"`;
    if (props['aria-hidden'] || props.accessibilityElementsHidden) {
      // On iOS, `accessibilityElementsHidden` hides the children of a view but not the view itself, so
      // VoiceOver may still stop at the view.
      const isVoiceOverStop = Platform.OS === 'ios' && typeOf(control) === 'View' && props.accessible;
      return isVoiceOverStop ? [`${subject} is hidden, but VoiceOver stops there.`] : [];
    }
    if (typeOf(control) === 'TextInput' && hasFixedHeight(props.style) && !props.maxFontSizeMultiplier) {
      return [`${subject} cuts off large text.`];
    }
    const accessibleAncestor = findAccessibleAncestor(control);
    if (accessibleAncestor)
      return [`${subject} can't be reached by screen readers inside "${nameOf(accessibleAncestor)}".`];
    if (typeOf(control) === 'View' && !props.accessible) return [`${subject} is not accessible.`];
    return name ? [] : [`${subject} has no name.`];
  });
  return [...elements.flatMap(findNameErrors), ...controlErrors];
}

/** Returns the strings that a native view renders itself, without those of nested native views. */
function getDirectTexts(element: Element): string[] {
  return element.children.flatMap((child: Element | string) => {
    if (typeof child === 'string') return child ? [child] : [];
    return typeof child.type === 'string' ? [] : getDirectTexts(child);
  });
}
