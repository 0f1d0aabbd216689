/**
 * Sets the page title until the returned function is called. Browsers show the title in the tab, and screen
 * readers announce it. An empty title stands for the shop's name. An item title, such as a product's name,
 * takes precedence over the screen's title. A new title with the same `ownerId` does not count as a new page.
 */
export type SetPageTitle = (title: string, isItemTitle?: boolean, ownerId?: string) => () => void;
