import { announce } from '../announce';
import { device } from '../device';
import { createPageTitleSetter } from './create-page-title-setter';

// Wait until the transition has ended, because screen readers drop announcements before that.
const TITLE_DELAY = 1000;

let previousPage: { text: string; owners: unknown[] } | undefined;

/** Announces each page once when it opens. The navigator does not notify screen readers of new screens. */
export const setPageTitle = createPageTitleSetter(TITLE_DELAY, (text, owners) => {
  const isSamePage = previousPage?.owners.some((owner) => owners.includes(owner));
  // On launch, the system announces the app's name itself.
  const isAnnounced = previousPage ? isSamePage && (previousPage.text || !text) : !text;
  previousPage = { text, owners };
  if (!isAnnounced) announce(text || device.app.name);
});
