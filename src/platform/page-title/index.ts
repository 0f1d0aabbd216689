import { announce } from '../announce';
import { device } from '../device';
import { createPageTitleSetter } from './create-page-title-setter';

// Wait until the screen transition has ended, because screen readers drop announcements during a transition.
const ANNOUNCEMENT_DELAY = 1000;

let previousPage: { text: string; ownerIds: unknown[] } | undefined;

/**
 * Announces each page once when it opens, because the navigator does not announce new screens to screen
 * readers.
 */
export const setPageTitle = createPageTitleSetter(ANNOUNCEMENT_DELAY, (text, ownerIds) => {
  const isSamePage = previousPage?.ownerIds.some((id) => ownerIds.includes(id));
  // On launch, skip an empty title, because the system announces the app's name itself.
  const isAlreadyAnnounced = previousPage ? isSamePage && (previousPage.text || !text) : !text;
  previousPage = { text, ownerIds };
  if (!isAlreadyAnnounced) announce(text || device.app.name);
});
