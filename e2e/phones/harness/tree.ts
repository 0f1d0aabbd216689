import { Platform } from 'react-native';
import type { RunningApp } from './launch';

export type Element = RunningApp['screen']['root'];

export const typeOf = (element: Element) => element.type as string;

function isInside(element: Element, type: string) {
  for (let parent = element.parent; parent; parent = parent.parent) if (typeOf(parent) === type) return true;
  return false;
}

const modals = (root: Element) => root.findAll((element) => typeOf(element) === 'Modal');

/** What a finger reaches: the innermost modal, nothing while that opens or closes, else the screens. */
export function getTopmostLayer(root: Element): Element | null {
  const modal = modals(root).at(-1);
  if (!modal) return root;
  return modal.props.isPresented ? modal : null;
}

const BROWSER_STYLE =
  /^((touchAction|fieldSizing|whiteSpace|wordBreak|textIndent|overscroll\w+|scrollSnap\w+|transition\w*): .*|outlineStyle: none|position: (fixed|sticky)|zIndex: auto)$/;

function browserStyleOf(style: unknown): string | undefined {
  if (Array.isArray(style)) return style.map(browserStyleOf).find(Boolean);
  return Object.entries(style || {})
    .map(([name, value]) => (typeof value === 'string' ? `${name}: ${value}` : ''))
    .find((entry) => BROWSER_STYLE.test(entry));
}

/** What passes in a browser and fails on a phone. */
export function findNativeErrors(root: Element): string[] {
  // One search serves all the checks, since they run after every step.
  const elements = root.findAll(isNative);
  const faults = elements
    .flatMap((element) => {
      const texts = typeOf(element) === 'Text' ? [] : textsOf(element);
      return texts.length && !isInside(element, 'Text') ? texts : [];
    })
    .map((text) => `The text "${text}" stands outside a Text.`);
  for (const { props } of elements) {
    const found = browserStyleOf(props.style);
    if (found) faults.push(`The style ${found} exists only in browsers.`);
  }
  faults.push(...accessFaultsOf(elements));
  if (Platform.OS === 'ios') faults.push(...elements.filter(hasUnnamedKey).map(unnamedKey));
  else if (elements.some(({ props }) => props.caretHidden && !props.value))
    faults.push('Android offers no "Paste" in an empty field whose cursor is hidden.');
  const topLevel = elements.filter(
    (modal) => typeOf(modal) === 'Modal' && modal.props.visible && !isInside(modal, 'Modal'),
  );
  if (topLevel.length > 1) faults.push(`${topLevel.length} top-level modals are visible at once.`);
  return faults;
}

/**
 * iOS itself names the key above a number pad in English, or not at all where it reuses the view of a field that had a
 * name for it (`RCTTextInputComponentView.mm`).
 */
const hasUnnamedKey = ({ props }: Element) =>
  /(number|phone|decimal)-pad$|^numeric$/.test(props.keyboardType) && !props.inputAccessoryViewButtonLabel;
const unnamedKey = (field: Element) =>
  `The number pad of "${nameOf(field)}" has a key without a text of ours: see numberPadKey().`;

export const CONTROL_ROLE = /^(button|link|checkbox|radio|switch|tab)$/;
export const isNative = (element: Element) => typeof element.type === 'string';
export const roleOf = ({ props }: Element): string => props.role ?? props.accessibilityRole ?? '';
const isControl = (element: Element) =>
  isNative(element) && (CONTROL_ROLE.test(roleOf(element)) || typeOf(element) === 'TextInput');

/** Only these translate `aria-label` for the system, in View.js, Text.js, TextInput.js and Image.android.js or its twin. */
const TRANSLATES_LABEL = /^(View|Text|TextInput|Image)$/;
export const labelOf = (element: Element): string =>
  (TRANSLATES_LABEL.test(typeOf(element)) && element.props['aria-label']) || element.props.accessibilityLabel;

const nameOf = (element: Element | string): string =>
  typeof element === 'string'
    ? element
    : (isNative(element) && labelOf(element)) || element.children.map(nameOf).join('');

/** VoiceOver takes an accessible view as one element, and reaches no control inside it. A modal starts anew. */
function groupAround(element: Element) {
  for (let parent = element.parent; parent && typeOf(parent) !== 'Modal'; parent = parent.parent) {
    if (typeOf(parent) === 'View' && parent.props.accessible) return parent;
  }
}

const hasHeight = (style: unknown) =>
  typeof Object.assign({}, ...[style].flat(Number.POSITIVE_INFINITY)).height === 'number';

const isHidden = (element: Element | null): boolean =>
  element !== null &&
  ((isNative(element) && (element.props['aria-hidden'] || element.props.accessibilityElementsHidden)) ||
    isHidden(element.parent));

/**
 * ReactViewManager.kt makes a focusable view clickable, also one that is not `accessible`, and TalkBack stops at
 * whatever is clickable. View.js lets `tabIndex` overrule `focusable`.
 */
const isClickable = ({ props }: Element) =>
  Platform.OS === 'android' && (props.tabIndex === undefined ? props.focusable : props.tabIndex === 0);

/** Names that reach nobody, and stops that have none. */
function nameFaultOf(element: Element): string[] {
  const label = element.props['aria-label'];
  // A scroll view is no stop on phones; its label is for browsers, where it takes the focus.
  if (label && !labelOf(element) && typeOf(element) !== 'RCTScrollView')
    return [`The aria-label "${label}" of a ${typeOf(element)} is not heard.`];
  const isNameless = isClickable(element) && !isControl(element) && !nameOf(element) && !isHidden(element);
  return isNameless ? [`TalkBack stops at a clickable ${typeOf(element)} without a name.`] : [];
}

function accessFaultsOf(elements: Element[]) {
  const controlFaults = elements.filter(isControl).flatMap((control) => {
    const { props } = control;
    const name = nameOf(control) || props.placeholder;
    const what = `The ${roleOf(control) || 'field'} "${name ?? ''}"`;
    if (props['aria-hidden'] || props.accessibilityElementsHidden) {
      // UIKit's accessibilityElementsHidden hides what an element contains, and not the element itself.
      const isStop = Platform.OS === 'ios' && typeOf(control) === 'View' && props.accessible;
      return isStop ? [`${what} is hidden, but VoiceOver stops there.`] : [];
    }
    if (typeOf(control) === 'TextInput' && hasHeight(props.style) && !props.maxFontSizeMultiplier) {
      return [`${what} cuts large text off.`];
    }
    const group = groupAround(control);
    if (group) return [`${what} is out of a screen reader's reach inside "${nameOf(group)}".`];
    if (typeOf(control) === 'View' && !props.accessible) return [`${what} is not accessible.`];
    return name ? [] : [`${what} has no name.`];
  });
  return [...elements.flatMap(nameFaultOf), ...controlFaults];
}

/** The strings that a native view holds, directly or through components. */
function textsOf(element: Element): string[] {
  return element.children.flatMap((child: Element | string) => {
    if (typeof child === 'string') return child ? [child] : [];
    return typeof child.type === 'string' ? [] : textsOf(child);
  });
}
