import type { KeyboardEvent, RefObject } from 'react';
import { getRadioStep } from '@/components/buttons/pressable-view';
import type { ListHandle } from '@/components/lists/list';

const waitForNextFrame = () => new Promise(requestAnimationFrame);

/**
 * Returns a keyboard handler for a virtualised radio group. Radio buttons handle arrow keys themselves, but
 * can't select a row that isn't rendered. For example, the arrow up key on the first row selects the last row.
 * This handler scrolls to such a row and selects it.
 */
export function createChoiceKeyHandlers<Item>(listRef: RefObject<ListHandle<Item> | null>): object {
  async function onKeyDownCapture(event: KeyboardEvent<HTMLElement>) {
    const step = getRadioStep(event);
    const { currentTarget: radioGroup, target } = event;
    const getNumber = (attribute: string) => Number((target as HTMLElement).getAttribute(attribute));
    const count = getNumber('aria-setsize');
    const nextIndex = (getNumber('aria-posinset') - 1 + step + count) % count;
    const findNextRadio = () =>
      radioGroup.querySelector<HTMLElement>(`[role=radio][aria-posinset="${nextIndex + 1}"]`);
    if (!step || !count || findNextRadio()) return;

    event.preventDefault();
    // Scroll repeatedly, because the list only estimates the position of a row until it has rendered the row.
    while (!findNextRadio()) {
      const layout = listRef.current?.getLayout(nextIndex);
      if (!layout) return;
      listRef.current?.scrollToOffset({ offset: layout.y, animated: false });
      await waitForNextFrame();
    }
    findNextRadio()?.focus();
    findNextRadio()?.click();
  }
  return { onKeyDownCapture };
}
