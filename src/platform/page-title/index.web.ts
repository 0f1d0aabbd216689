import { announce } from '../announce';
import { collectNames } from './names';

// A navigation removes one title before it sets the next.
const SETTLED = 100;

let site: string | undefined;
let last: { text: string; owners: unknown[] } | undefined;

export const setPageTitle = collectNames(SETTLED, (text, owners) => {
  // The unread count may prefix the title.
  const [count = ''] = /^\(\d+\) /.exec(document.title) ?? [];
  site ??= document.title.slice(count.length);
  document.title = count + (text ? `${text} – ${site}` : site);
  const current = text || site;
  const isSamePage = last?.owners.some((owner) => owners.includes(owner));
  // A change of screens loads no page that a screen reader would announce.
  if (current !== last?.text || !isSamePage) announce(current);
  last = { text: current, owners };
});
