import { useCallback, useId } from 'react';
import { useFocusEffect } from '@/core/navigator';
import { setPageTitle } from '@/platform/page-title';

/**
 * Names the page while the screen is focused, in the browser's title and for screen readers: "" means the shop's name,
 * and undefined changes nothing. With `isItemTitle` it overrides the header's title.
 */
export function usePageTitle(title: string | undefined, isItemTitle?: boolean) {
  const owner = useId();
  useFocusEffect(
    useCallback(
      () => (title === undefined ? undefined : setPageTitle(title, isItemTitle, owner)),
      [title, isItemTitle, owner],
    ),
  );
}
