import type { RunningApp } from './launch';

export type Element = RunningApp['screen']['root'];

const typeOf = (element: Element) => element.type as string;

function isInside(element: Element, type: string) {
  for (let parent = element.parent; parent; parent = parent.parent) if (typeOf(parent) === type) return true;
  return false;
}

const modals = (root: Element) => root.findAll((element) => typeOf(element) === 'Modal');

/** What a finger reaches: the innermost modal, nothing while that opens or closes, else the screens. */
export function frontOf(root: Element): Element | null {
  const modal = modals(root).at(-1);
  if (!modal) return root;
  return modal.props.isPresented ? modal : null;
}

const BROWSER_STYLE =
  /^((touchAction|fieldSizing|whiteSpace|wordBreak|textIndent|overscroll\w+|transition\w*): .*|outlineStyle: none|position: (fixed|sticky)|zIndex: auto)$/;

function browserStyleOf(style: unknown): string | undefined {
  if (Array.isArray(style)) return style.map(browserStyleOf).find(Boolean);
  return Object.entries(style || {})
    .map(([name, value]) => (typeof value === 'string' ? `${name}: ${value}` : ''))
    .find((entry) => BROWSER_STYLE.test(entry));
}

/** What passes in a browser and fails on a phone. */
export function faultsOf(root: Element): string[] {
  const faults = root
    .findAll((element) => typeof element.type === 'string' && typeOf(element) !== 'Text')
    .flatMap((element) => (isInside(element, 'Text') ? [] : textsOf(element)))
    .map((text) => `The text "${text}" stands outside a Text.`);
  for (const { props } of root.findAll(({ type }) => typeof type === 'string')) {
    const found = browserStyleOf(props.style);
    if (found) faults.push(`The style ${found} exists only in browsers.`);
  }
  const topLevel = modals(root).filter((modal) => modal.props.visible && !isInside(modal, 'Modal'));
  if (topLevel.length > 1) faults.push(`${topLevel.length} top-level modals are visible at once.`);
  return faults;
}

/** The strings that a native view holds, directly or through components. */
function textsOf(element: Element): string[] {
  return element.children.flatMap((child: Element | string) => {
    if (typeof child === 'string') return child ? [child] : [];
    return typeof child.type === 'string' ? [] : textsOf(child);
  });
}
