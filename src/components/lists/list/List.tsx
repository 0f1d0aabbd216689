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
import { Cell } from './Cell';

export type ListHandle<Item> = FlashListRef<Item>;

export interface ListProps<Item> extends FlashListProps<Item> {
  ref?: Ref<ListHandle<Item>>;
}

type HeaderComponent = ComponentType | ReactElement | null | undefined;

function renderHeader(header: HeaderComponent) {
  if (!header || isValidElement(header)) return header ?? null;
  const Header = header as ComponentType;
  return <Header />;
}

/**
 * Calls `renderItem` in a separate component, where it can use hooks, such as those inside `styles()`.
 * FlashList itself calls `renderItem` inside `useMemo`, where hooks are not allowed.
 */
function Row<Item>({
  render,
  info,
}: {
  render?: ListRenderItem<Item> | null;
  info: ListRenderItemInfo<Item>;
}) {
  return render?.(info);
}

// Without this option, FlashList keeps the first visible row in place when rows are added above it. The new
// rows and the header would then be out of view.
const NO_SCROLL_ANCHORING = { disabled: true };

/**
 * A virtualised list. It recycles rows, so don't keep an item's state in its row component. `onEndReached` is
 * called even if all rows fit on the screen.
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
  const listProps = {
    ...rest,
    renderItem,
    CellRendererComponent: Cell,
    maintainVisibleContentPosition: NO_SCROLL_ANCHORING,
  };
  if (!onRefresh || device.os !== 'web') {
    return (
      <FlashList
        {...listProps}
        refreshing={refreshing}
        onRefresh={onRefresh}
        ListHeaderComponent={ListHeaderComponent}
      />
    );
  }
  const header = (
    <>
      <RefreshButton refreshing={refreshing} onRefresh={onRefresh} />
      {renderHeader(ListHeaderComponent)}
    </>
  );
  return <FlashList {...listProps} ListHeaderComponent={header} />;
}
