/**
 * Names the page until the returned function is called: in the browser's title and aloud, on phones only aloud. ""
 * means the shop's name alone. The name of the thing shown, such as a product, wins over its screen's. An `owner`
 * that names its page anew has not opened another one.
 */
export type SetPageTitle = (name: string, isItemTitle?: boolean, owner?: string) => () => void;
