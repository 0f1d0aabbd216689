import type { SetPageTitle } from './types';

interface PageTitle {
  text: string;
  isItemTitle: boolean;
  owner?: string;
}

/**
 * Creates a `setPageTitle` function that keeps track of all titles on the page. When they have not changed
 * for `delay` milliseconds, it calls `onChange` with the title to use and the owners of all titles.
 */
export function createPageTitleSetter(
  delay: number,
  onChange: (text: string, owners: unknown[]) => void,
): SetPageTitle {
  const titles: PageTitle[] = [];
  let timer: ReturnType<typeof setTimeout> | undefined;

  function scheduleUpdate() {
    clearTimeout(timer);
    timer = setTimeout(() => {
      const title = titles.findLast(({ isItemTitle }) => isItemTitle) ?? titles.at(-1);
      // Dialogs don't set a title, so the page below keeps its own.
      if (title)
        onChange(
          title.text,
          titles.map(({ owner }) => owner),
        );
    }, delay);
  }

  return (text, isItemTitle = false, owner) => {
    const title = { text, isItemTitle, owner };
    titles.push(title);
    scheduleUpdate();
    return () => {
      titles.splice(titles.indexOf(title), 1);
      scheduleUpdate();
    };
  };
}
