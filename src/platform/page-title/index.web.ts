import type { NamePage } from './types';

// A change of screens takes one name away before it gives the next.
const SETTLED = 100;

interface Name {
  text: string;
  ofThing: boolean;
}

const names: Name[] = [];
let site: string | undefined;
let voice: HTMLElement | undefined;
let waiting: ReturnType<typeof setTimeout> | undefined;

/** What a screen reader says when it changes, since a change of screens loads no page that it could announce. */
function makeVoice() {
  const element = document.createElement('div');
  element.setAttribute('aria-live', 'polite');
  element.style.cssText = 'position:fixed;top:0;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
  return document.body.appendChild(element);
}

function tell() {
  // The number of unread messages may stand before it.
  const [count = ''] = /^\(\d+\) /.exec(document.title) ?? [];
  site ??= document.title.slice(count.length);
  const name = names.findLast(({ ofThing }) => ofThing) ?? names.at(-1);
  // A dialog has no name of its own: the page beneath it keeps its.
  if (!name) return;
  document.title = count + (name.text ? `${name.text} – ${site}` : site);
  if (voice) voice.textContent = name.text || site;
}

function change() {
  // It has to be there before it changes.
  voice ??= makeVoice();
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
