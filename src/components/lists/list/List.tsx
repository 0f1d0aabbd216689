import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type ComponentType, isValidElement, type ReactElement, type Ref } from 'react';
import { RefreshButton } from '@/components/lists/refresh';
import { device } from '@/platform/device';

export type ListHandle<Item> = FlashListRef<Item>;

export interface ListProps<Item> extends FlashListProps<Item> {
  ref?: Ref<ListHandle<Item>>;
}

type Part = ComponentType | ReactElement | null | undefined;

function draw(part: Part) {
  if (!part || isValidElement(part)) return part ?? null;
  const Part = part as ComponentType;
  return <Part />;
}

/**
 * For lists that may grow long: only the rows in sight are there, and they are used again for others. A row must
 * not keep a state of its own that belongs to its item. The end is also reported while everything is in sight.
 */
export function List<Item>({ refreshing, onRefresh, ListHeaderComponent, ...props }: ListProps<Item>) {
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
      {draw(ListHeaderComponent)}
    </>
  );
  return <FlashList {...props} ListHeaderComponent={header} />;
}
