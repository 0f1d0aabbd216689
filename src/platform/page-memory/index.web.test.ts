import type { PageMemory } from './types';

jest.unmock('.');

/** Loads the module as after a navigation of this type. */
function loadPageMemory(type: string): PageMemory {
  jest.resetModules();
  performance.getEntriesByType = () => [{ type }] as never;
  return jest.requireActual('./index.web').pageMemory;
}

it('returns saved values only once after the page has reloaded', () => {
  const initialPage = loadPageMemory('navigate');
  initialPage.keep('list', { sort: 'price' });
  initialPage.keep('closed', 1);
  initialPage.forget('closed');
  expect(initialPage.take('list')).toBeUndefined();

  const reloadedPage = loadPageMemory('reload');
  reloadedPage.keep('other', 2);
  const restoredPage = loadPageMemory('back_forward');
  expect(['list', 'other', 'closed', 'list'].map(restoredPage.take)).toEqual([
    { sort: 'price' },
    2,
    undefined,
    undefined,
  ]);
  expect(loadPageMemory('navigate').take('other')).toBeUndefined();
});
