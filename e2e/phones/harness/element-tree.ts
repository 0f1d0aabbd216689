import { Platform } from 'react-native';
import type { RunningApp } from './launch';

// Read `Platform` only once. Every access imports it again, which is slow in Jest.
const isIos = Platform.OS === 'ios';

type Screen = RunningApp['screen'];

/** A component on the screen. It is slow to read, because React searches the tree for every property. */
export type Element = Screen['root'];

type TreeNode = Extract<ReturnType<Screen['toJSON']>, { type: string }>;

/** A native view. It is faster to read than an `Element`, because it is a plain object. */
interface NativeElement extends TreeNode {
  parent?: NativeElement;
}

/** Returns the native views on the screen, from top to bottom. */
function listNativeElements(screen: Screen) {
  const elements: NativeElement[] = [];
  function addElement(node: TreeNode | string, parent?: NativeElement) {
    if (typeof node === 'string') return;
    const element = { ...node, parent };
    elements.push(element);
    for (const child of node.children ?? []) addElement(child, element);
  }
  // If the app has crashed, reading `children` throws an error. `toJSON()` would only return null.
  if (!screen.UNSAFE_root.children.length) return elements;
  for (const node of [screen.toJSON() ?? []].flat()) addElement(node);
  return elements;
}

function hasAncestorOfType(element: NativeElement, type: string) {
  for (let parent = element.parent; parent; parent = parent.parent) if (parent.type === type) return true;
  return false;
}

const isModal = ({ type }: NativeElement) => type === 'Modal';

/**
 * Returns the layer that receives touches: the innermost modal, or the root element if no modal is open.
 * Returns null while the modal is opening or closing.
 */
export function getTopmostLayer(screen: Screen): Element | null {
  const root = screen.UNSAFE_root;
  const modal = listNativeElements(screen).findLast(isModal);
  if (!modal) return root;
  return modal.props.isPresented ? root.findAllByType('Modal' as never).at(-1)! : null;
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
export function findNativeErrors(screen: Screen): string[] {
  const elements = listNativeElements(screen);
  const errors = elements
    .flatMap((element) => {
      const texts = (element.children ?? []).filter((child) => typeof child === 'string');
      return texts.length && element.type !== 'Text' && !hasAncestorOfType(element, 'Text') ? texts : [];
    })
    .map((text) => `The text "${text}" is outside a Text component.`);
  for (const { props } of elements) {
    const browserOnlyStyle = findBrowserOnlyStyle(props.style);
    if (browserOnlyStyle) errors.push(`The style "${browserOnlyStyle}" works only in browsers.`);
  }
  errors.push(...findAccessibilityErrors(elements));
  if (isIos) errors.push(...elements.filter(isNumberPadKeyUnlabelled).map(describeUnlabelledKey));
  else if (elements.some(({ props }) => props.caretHidden && !props.value))
    errors.push('Android offers no "Paste" in an empty field with a hidden cursor.');
  const topLevelModals = elements.filter(
    (element) => isModal(element) && element.props.visible && !hasAncestorOfType(element, 'Modal'),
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
const isNumberPadKeyUnlabelled = ({ props }: NativeElement) =>
  /(number|phone|decimal)-pad$|^numeric$/.test(props.keyboardType) && !props.inputAccessoryViewButtonLabel;
const describeUnlabelledKey = (field: NativeElement) =>
  `The number pad of "${getAccessibleName(field)}" has an unlabelled key. Use getNumberPadKeyProps().`;

export const CONTROL_ROLE_PATTERN = /^(button|link|checkbox|radio|switch|tab)$/;
export const roleOf = ({ props }: Pick<TreeNode, 'props'>): string =>
  props.role ?? props.accessibilityRole ?? '';
const isControl = (element: NativeElement) =>
  CONTROL_ROLE_PATTERN.test(roleOf(element)) || element.type === 'TextInput';

/**
 * Matches the native components that support `aria-label`, according to View.js, Text.js, TextInput.js,
 * Image.android.js and Image.ios.js.
 */
const ARIA_LABEL_TYPE_PATTERN = /^(View|Text|TextInput|Image)$/;
export const labelOf = ({ type, props }: Pick<TreeNode, 'type' | 'props'>): string =>
  (ARIA_LABEL_TYPE_PATTERN.test(type) && props['aria-label']) || props.accessibilityLabel;

const getAccessibleName = (node: TreeNode | string): string =>
  typeof node === 'string' ? node : labelOf(node) || (node.children ?? []).map(getAccessibleName).join('');

/**
 * Finds an `accessible` view that contains the element, within the same modal. VoiceOver treats such a view
 * as a single element and can't reach the controls inside.
 */
function findAccessibleAncestor(element: NativeElement) {
  for (let parent = element.parent; parent && !isModal(parent); parent = parent.parent) {
    if (parent.type === 'View' && parent.props.accessible) return parent;
  }
}

const hasFixedHeight = (style: unknown) =>
  typeof Object.assign({}, ...[style].flat(Number.POSITIVE_INFINITY)).height === 'number';

const isHidden = ({ props, parent }: NativeElement): boolean =>
  props['aria-hidden'] || props.accessibilityElementsHidden || (parent !== undefined && isHidden(parent));

/**
 * Whether Android treats the element as clickable, so that TalkBack stops at it. ReactViewManager.kt makes
 * every focusable view clickable, even if it isn't `accessible`. In View.js, `tabIndex` takes precedence over
 * `focusable`.
 */
const isClickable = ({ props }: NativeElement) =>
  !isIos && (props.tabIndex === undefined ? props.focusable : props.tabIndex === 0);

/**
 * Returns an error if screen readers ignore the element's label, or if TalkBack stops at the element although
 * it has no name.
 */
function findNameErrors(element: NativeElement): string[] {
  const label = element.props['aria-label'];
  // Skip scroll views. They have labels only for browsers, where a scroll view can receive focus.
  if (label && !labelOf(element) && element.type !== 'RCTScrollView')
    return [`Screen readers ignore the aria-label "${label}" of a ${element.type}.`];
  const isClickableWithoutName =
    isClickable(element) && !isControl(element) && !getAccessibleName(element) && !isHidden(element);
  return isClickableWithoutName ? [`TalkBack stops at a clickable ${element.type} without a name.`] : [];
}

function findAccessibilityErrors(elements: NativeElement[]) {
  const controlErrors = elements.filter(isControl).flatMap((control) => {
    const { props } = control;
    const name = getAccessibleName(control) || props.placeholder;
    const controlDescription = `The ${roleOf(control) || 'field'} "${name ?? ''}"`;
    if (props['aria-hidden'] || props.accessibilityElementsHidden) {
      // On iOS, `accessibilityElementsHidden` hides the children of a view but not the view itself, so
      // VoiceOver may still stop at the view.
      const isReachableByVoiceOver = isIos && control.type === 'View' && props.accessible;
      return isReachableByVoiceOver ? [`${controlDescription} is hidden, but VoiceOver stops there.`] : [];
    }
    if (control.type === 'TextInput' && hasFixedHeight(props.style) && !props.maxFontSizeMultiplier) {
      return [`${controlDescription} cuts off large text.`];
    }
    const accessibleAncestor = findAccessibleAncestor(control);
    if (accessibleAncestor)
      return [
        `${controlDescription} can't be reached by screen readers inside "${getAccessibleName(accessibleAncestor)}".`,
      ];
    if (control.type === 'View' && !props.accessible) return [`${controlDescription} is not accessible.`];
    return name ? [] : [`${controlDescription} has no name.`];
  });
  return [...elements.flatMap(findNameErrors), ...controlErrors];
}
