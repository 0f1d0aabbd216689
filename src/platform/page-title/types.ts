/**
 * Names what is in front, until the returned function is called; "" stands for the shop itself. The name of the thing shown, such as a product,
 * holds over that of its screen.
 */
export type NamePage = (name: string, ofThing?: boolean) => () => void;
