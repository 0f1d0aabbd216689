import { announce } from '../announce';
import { device } from '../device';
import { collectNames } from './names';

// A screen reader drops what is announced before the transition has ended and its cursor has moved.
const SETTLED = 1000;

let last: { text: string; owners: unknown[] } | undefined;

/** The navigator tells the system of no new screen, so each page is announced once when it opens. */
export const setPageTitle = collectNames(SETTLED, (text, owners) => {
  const isSamePage = last?.owners.some((owner) => owners.includes(owner));
  // The system itself says the application's name at the start.
  const isSaid = last ? isSamePage && (last.text || !text) : !text;
  last = { text, owners };
  if (!isSaid) announce(text || device.app.name);
});
