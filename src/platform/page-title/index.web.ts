import { announce } from '../announce';
import { createPageTitleSetter } from './create-page-title-setter';

// Navigating removes the old title before it sets the new one. Wait for both changes.
const TITLE_DELAY = 100;

let siteTitle: string | undefined;
let previousPage: { text: string; owners: unknown[] } | undefined;

export const setPageTitle = createPageTitleSetter(TITLE_DELAY, (text, owners) => {
  // Keep the unread count, which may come before the title, as in "(3) Shop".
  const [unreadPrefix = ''] = /^\(\d+\) /.exec(document.title) ?? [];
  siteTitle ??= document.title.slice(unreadPrefix.length);
  document.title = unreadPrefix + (text ? `${text} – ${siteTitle}` : siteTitle);
  const pageTitle = text || siteTitle;
  const isSamePage = previousPage?.owners.some((owner) => owners.includes(owner));
  // Screen readers don't notice a new screen in the same document, so announce it.
  if (pageTitle !== previousPage?.text || !isSamePage) announce(pageTitle);
  previousPage = { text: pageTitle, owners };
});
