import type { PageMemory } from './types';

jest.unmock('.');

/** Loads the module as after this type of navigation. */
function load(type: string): PageMemory {
  jest.resetModules();
  performance.getEntriesByType = () => [{ type }] as never;
  return jest.requireActual('./index.web').pageMemory;
}

it('hands out once what the page knew before it was loaded again', () => {
  const first = load('navigate');
  first.keep('list', { sort: 'price' });
  first.keep('closed', 1);
  first.forget('closed');
  expect(first.take('list')).toBeUndefined();

  const second = load('reload');
  second.keep('other', 2);
  const third = load('back_forward');
  expect(['list', 'other', 'closed', 'list'].map(third.take)).toEqual([
    { sort: 'price' },
    2,
    undefined,
    undefined,
  ]);
  expect(load('navigate').take('other')).toBeUndefined();
});
