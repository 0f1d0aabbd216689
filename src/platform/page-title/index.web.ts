import { announce } from '../announce';
import { createPageTitleSetter } from './create-page-title-setter';

// Navigating removes the old title before it sets the new one, so wait until both changes are done.
const ANNOUNCEMENT_DELAY = 100;

let siteTitle: string | undefined;
let previousPage: { text: string; ownerIds: unknown[] } | undefined;

export const setPageTitle = createPageTitleSetter(ANNOUNCEMENT_DELAY, (text, ownerIds) => {
  // Keep the unread count that may precede the title, as in "(3) Shop".
  const [unreadPrefix = ''] = /^\(\d+\) /.exec(document.title) ?? [];
  siteTitle ??= document.title.slice(unreadPrefix.length);
  document.title = unreadPrefix + (text ? `${text} – ${siteTitle}` : siteTitle);
  const pageTitle = text || siteTitle;
  const isSamePage = previousPage?.ownerIds.some((id) => ownerIds.includes(id));
  // Screen readers don't notice a new screen in the same document, so announce it.
  if (pageTitle !== previousPage?.text || !isSamePage) announce(pageTitle);
  previousPage = { text: pageTitle, ownerIds };
});
