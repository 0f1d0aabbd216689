import { type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { View, type ViewInstance, type ViewProps } from 'react-native';

const rowIndexes = new WeakMap<Node, number>();
const unsortedLists = new Set<HTMLElement>();

/**
 * Sorts the rows of a list by index. Moving the focused row in the DOM would blur it, so this moves the other
 * rows around it.
 */
function sortRows(list: HTMLElement) {
  const rows = [...list.children].sort(
    (row, other) => (rowIndexes.get(row) ?? 0) - (rowIndexes.get(other) ?? 0),
  );
  let nextRow: Element | null = null;
  for (const row of rows.reverse()) {
    const isFocused = row.contains(document.activeElement);
    if (row.nextElementSibling !== nextRow && !isFocused) list.insertBefore(row, nextRow);
    nextRow = row;
  }
}

function scheduleSort(list: HTMLElement | null) {
  if (!list || unsortedLists.has(list)) return;
  unsortedLists.add(list);
  queueMicrotask(() => {
    unsortedLists.delete(list);
    sortRows(list);
  });
}

interface CellProps extends ViewProps {
  index: number;
  ref?: Ref<ViewInstance>;
}

/**
 * Wraps a list row and keeps the rows sorted in the DOM. FlashList moves recycled rows only visually, but the
 * Tab key and screen readers follow the DOM order.
 */
export function Cell({ index, ref, ...props }: CellProps) {
  const viewRef = useRef<ViewInstance>(null);
  useImperativeHandle(ref, () => viewRef.current as ViewInstance);
  useLayoutEffect(() => {
    const element = viewRef.current as unknown as HTMLElement;
    rowIndexes.set(element, index);
    scheduleSort(element.parentElement);
  }, [index]);
  return <View ref={viewRef} {...props} />;
}
