import { useCallback } from 'react';
import { useFocusEffect } from '@/core/navigator';
import { namePage } from '@/platform/page-title';

/**
 * Sets the browser's page title while the screen is focused: "" shows only the shop's name, and undefined changes
 * nothing. With `ofThing` it overrides the header's title.
 */
export function usePageTitle(title: string | undefined, ofThing?: boolean) {
  useFocusEffect(
    useCallback(() => (title === undefined ? undefined : namePage(title, ofThing)), [title, ofThing]),
  );
}
