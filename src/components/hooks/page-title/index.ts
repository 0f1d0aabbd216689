import { useCallback } from 'react';
import { useFocusEffect } from '@/core/navigator';
import { namePage } from '@/platform/page-title';

/**
 * In a browser: names the page while the screen is in front; "" leaves it to the shop's name, and without a title
 * the name stays as it is. `ofThing` holds over the title of the header.
 */
export function usePageTitle(title: string | undefined, ofThing?: boolean) {
  useFocusEffect(
    useCallback(() => (title === undefined ? undefined : namePage(title, ofThing)), [title, ofThing]),
  );
}
