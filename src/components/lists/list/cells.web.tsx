import { type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { View, type ViewInstance, type ViewProps } from 'react-native';

const indexes = new WeakMap<Node, number>();
const unsorted = new Set<HTMLElement>();

/** Puts the rows of a list into their order. Moving the focused row would drop its focus, so the others move. */
function sortRows(list: HTMLElement) {
  const rows = [...list.children].sort((one, other) => (indexes.get(one) ?? 0) - (indexes.get(other) ?? 0));
  let next: Element | null = null;
  for (const row of rows.reverse()) {
    const isFocused = row.contains(document.activeElement);
    if (row.nextElementSibling !== next && !isFocused) list.insertBefore(row, next);
    next = row;
  }
}

function sortSoon(list: HTMLElement | null) {
  if (!list || unsorted.has(list)) return;
  unsorted.add(list);
  queueMicrotask(() => {
    unsorted.delete(list);
    sortRows(list);
  });
}

interface CellProps extends ViewProps {
  index: number;
  ref?: Ref<ViewInstance>;
}

/**
 * A row's frame. The list leaves recycled rows where they were first made and only draws them elsewhere, but the
 * Tab key and screen readers follow the order of the elements.
 */
export function Cell({ index, ref, ...props }: CellProps) {
  const view = useRef<ViewInstance>(null);
  useImperativeHandle(ref, () => view.current as ViewInstance);
  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement;
    indexes.set(element, index);
    sortSoon(element.parentElement);
  }, [index]);
  return <View ref={view} {...props} />;
}
