/**
 * Sets the page title until the returned function is called. Browsers show it in the tab, and screen readers
 * announce it. An empty title stands for the shop's name. An item title, such as a product's name, takes
 * precedence over the screen's title. If an `owner` changes its title, it is still the same page.
 */
export type SetPageTitle = (title: string, isItemTitle?: boolean, owner?: string) => () => void;
