import type { SetPageTitle } from './types';

interface PageTitle {
  text: string;
  isItemTitle: boolean;
  ownerId?: string;
}

/**
 * Creates a `setPageTitle` function that keeps track of all current titles. Once they have not changed for
 * `delay` milliseconds, it calls `onChange` with the title to show and the owner IDs of all titles.
 */
export function createPageTitleSetter(
  delay: number,
  onChange: (text: string, ownerIds: unknown[]) => void,
): SetPageTitle {
  const titles: PageTitle[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;

  function scheduleUpdate() {
    clearTimeout(timer);
    timer = setTimeout(() => {
      const title = titles.findLast(({ isItemTitle }) => isItemTitle) ?? titles.at(-1);
      // Dialogs don't set a title. While a dialog is open, keep the title of the screen below.
      if (title)
        onChange(
          title.text,
          titles.map(({ ownerId }) => ownerId),
        );
    }, delay);
  }

  return (text, isItemTitle = false, ownerId) => {
    const title = { text, isItemTitle, ownerId };
    titles.push(title);
    scheduleUpdate();
    return () => {
      titles.splice(titles.indexOf(title), 1);
      scheduleUpdate();
    };
  };
}
