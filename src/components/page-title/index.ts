import { useCallback } from 'react';
import { useFocusEffect } from '@/core/navigator';
import { namePage } from '@/platform/page-title';

/** In a browser: names the page while the screen is in front. `ofThing` holds over the title of the header. */
export function usePageTitle(title: string | undefined, ofThing?: boolean) {
  useFocusEffect(useCallback(() => (title ? namePage(title, ofThing) : undefined), [title, ofThing]));
}
