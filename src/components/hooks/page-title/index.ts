import { useCallback, useId } from 'react';
import { useFocusEffect } from '@/core/navigator';
import { setPageTitle } from '@/platform/page-title';

/**
 * Sets the page title for the browser and for screen readers while the screen is focused. An empty string
 * shows only the shop's name, and `undefined` leaves the title unchanged. With `isItemTitle`, the title takes
 * precedence over the header's title.
 */
export function usePageTitle(title: string | undefined, isItemTitle?: boolean) {
  const ownerId = useId();
  useFocusEffect(
    useCallback(
      () => (title === undefined ? undefined : setPageTitle(title, isItemTitle, ownerId)),
      [title, isItemTitle, ownerId],
    ),
  );
}
