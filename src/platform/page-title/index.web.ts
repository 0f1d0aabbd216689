import { announce } from '../announce';
import type { NamePage } from './types';

// A navigation removes one title before it sets the next.
const SETTLED = 100;

interface Name {
  text: string;
  ofThing: boolean;
}

const names: Name[] = [];
let site: string | undefined;
let spoken: string | undefined;
let waiting: ReturnType<typeof setTimeout> | undefined;

function tell() {
  // The unread count may prefix the title.
  const [count = ''] = /^\(\d+\) /.exec(document.title) ?? [];
  site ??= document.title.slice(count.length);
  const name = names.findLast(({ ofThing }) => ofThing) ?? names.at(-1);
  // A dialog has no title of its own, so the page beneath keeps its title.
  if (!name) return;
  document.title = count + (name.text ? `${name.text} – ${site}` : site);
  const current = name.text || site;
  // A change of screens loads no page that a screen reader would announce.
  if (current !== spoken) announce(current);
  spoken = current;
}

function change() {
  clearTimeout(waiting);
  waiting = setTimeout(tell, SETTLED);
}

export const namePage: NamePage = (text, ofThing = false) => {
  const name = { text, ofThing };
  names.push(name);
  change();
  return () => {
    names.splice(names.indexOf(name), 1);
    change();
  };
};
