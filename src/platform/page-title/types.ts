/**
 * Sets the page title until the returned function is called; "" means the shop's name alone. The name of the
 * thing shown, such as a product, wins over its screen's.
 */
export type NamePage = (name: string, ofThing?: boolean) => () => void;
