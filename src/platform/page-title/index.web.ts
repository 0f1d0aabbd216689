import type { NamePage } from './types';

// A navigation removes one title before it sets the next.
const SETTLED = 100;

interface Name {
  text: string;
  ofThing: boolean;
}

const names: Name[] = [];
let site: string | undefined;
let voice: HTMLElement | undefined;
let waiting: ReturnType<typeof setTimeout> | undefined;

/** A live region, since a change of screens loads no page that a screen reader would announce. */
function makeVoice() {
  const element = document.createElement('div');
  element.setAttribute('aria-live', 'polite');
  element.style.cssText = 'position:fixed;top:0;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
  return document.body.appendChild(element);
}

function tell() {
  // The unread count may prefix the title.
  const [count = ''] = /^\(\d+\) /.exec(document.title) ?? [];
  site ??= document.title.slice(count.length);
  const name = names.findLast(({ ofThing }) => ofThing) ?? names.at(-1);
  // A dialog has no title of its own, so the page beneath keeps its title.
  if (!name) return;
  document.title = count + (name.text ? `${name.text} – ${site}` : site);
  if (voice) voice.textContent = name.text || site;
}

function change() {
  // A live region must exist before its text changes.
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
