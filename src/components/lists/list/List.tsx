import {
  FlashList,
  type FlashListProps,
  type FlashListRef,
  type ListRenderItem,
  type ListRenderItemInfo,
} from '@shopify/flash-list';
import { type ComponentType, isValidElement, type ReactElement, type Ref, useCallback } from 'react';
import { RefreshButton } from '@/components/lists/refresh';
import { device } from '@/platform/device';
import { Cell } from './cells';

export type ListHandle<Item> = FlashListRef<Item>;

export interface ListProps<Item> extends FlashListProps<Item> {
  ref?: Ref<ListHandle<Item>>;
}

type Part = ComponentType | ReactElement | null | undefined;

function renderPart(part: Part) {
  if (!part || isValidElement(part)) return part ?? null;
  const Part = part as ComponentType;
  return <Part />;
}

/** The library calls `renderItem` inside `useMemo`, where a row could not read the theme. */
function Row<Item>({
  render,
  info,
}: {
  render?: ListRenderItem<Item> | null;
  info: ListRenderItemInfo<Item>;
}) {
  return render?.(info);
}

// The library would otherwise hold the first row in place, and hide the head and what arrives above that row.
const FREE_POSITION = { disabled: true };

/**
 * A virtualised list. Rows are recycled, so they must not keep state that belongs to their item. `onEndReached` is
 * also called when all rows fit on the screen.
 */
export function List<Item>({
  refreshing,
  onRefresh,
  ListHeaderComponent,
  renderItem: render,
  ...rest
}: ListProps<Item>) {
  const renderItem = useCallback(
    (info: ListRenderItemInfo<Item>) => <Row render={render} info={info} />,
    [render],
  );
  const props = {
    ...rest,
    renderItem,
    CellRendererComponent: Cell,
    maintainVisibleContentPosition: FREE_POSITION,
  };
  if (!onRefresh || device.os !== 'web') {
    return (
      <FlashList
        {...props}
        refreshing={refreshing}
        onRefresh={onRefresh}
        ListHeaderComponent={ListHeaderComponent}
      />
    );
  }
  const header = (
    <>
      <RefreshButton refreshing={refreshing} onRefresh={onRefresh} />
      {renderPart(ListHeaderComponent)}
    </>
  );
  return <FlashList {...props} ListHeaderComponent={header} />;
}
