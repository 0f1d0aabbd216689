/*
 * Checks which values survive a page change by loading a new copy of the module for each simulated
 * page, while `sessionStorage` carries over.
 */
import type { PageMemory } from './types';

jest.unmock('.');

/** Reloads the module and simulates a navigation of the given type. */
function loadPageMemory(navigationType: string): PageMemory {
  // The module reads the navigation type and the storage on import, so each page needs a new
  // import.
  jest.resetModules();
  performance.getEntriesByType = () => [{ type: navigationType }] as never;
  return jest.requireActual('./index.web').pageMemory;
}

it('returns each saved value only once after a page reload', () => {
  const initialPage = loadPageMemory('navigate');
  initialPage.save('list', { sort: 'price' });
  initialPage.save('closed', 1);
  initialPage.remove('closed');
  expect(initialPage.take('list')).toBeUndefined();

  const reloadedPage = loadPageMemory('reload');
  reloadedPage.save('other', 2);
  const restoredPage = loadPageMemory('back_forward');
  expect(['list', 'other', 'closed', 'list'].map(restoredPage.take)).toEqual([
    { sort: 'price' },
    2,
    undefined,
    undefined,
  ]);
  // Storage still holds this value, because `take` does not rewrite it, but a normal navigation
  // ignores it.
  expect(loadPageMemory('navigate').take('other')).toBeUndefined();
});
