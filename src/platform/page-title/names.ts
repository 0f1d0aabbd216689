import type { SetPageTitle } from './types';

interface Name {
  text: string;
  isItemTitle: boolean;
  owner?: string;
}

/**
 * Collects the names that are set, and tells which one the page has when they have not changed for `delay`, with the
 * owners of all of them.
 */
export function collectNames(delay: number, tell: (text: string, owners: unknown[]) => void): SetPageTitle {
  const names: Name[] = [];
  let waiting: ReturnType<typeof setTimeout> | undefined;

  function change() {
    clearTimeout(waiting);
    waiting = setTimeout(() => {
      const name = names.findLast(({ isItemTitle }) => isItemTitle) ?? names.at(-1);
      // A dialog has no name of its own, so the page beneath keeps its name.
      if (name)
        tell(
          name.text,
          names.map(({ owner }) => owner),
        );
    }, delay);
  }

  return (text, isItemTitle = false, owner) => {
    const name = { text, isItemTitle, owner };
    names.push(name);
    change();
    return () => {
      names.splice(names.indexOf(name), 1);
      change();
    };
  };
}
