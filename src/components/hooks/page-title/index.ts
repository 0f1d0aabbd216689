import { useCallback, useId } from 'react';
import { useFocusEffect } from '@/core/navigator';
import { namePage } from '@/platform/page-title';

/**
 * Names the page while the screen is focused, in the browser's title and for screen readers: "" means the shop's name,
 * and undefined changes nothing. With `ofThing` it overrides the header's title.
 */
export function usePageTitle(title: string | undefined, ofThing?: boolean) {
  const owner = useId();
  useFocusEffect(
    useCallback(
      () => (title === undefined ? undefined : namePage(title, ofThing, owner)),
      [title, ofThing, owner],
    ),
  );
}
