/** Returns no handlers in native apps, which don't need keyboard navigation. */
export const createChoiceKeyHandlers = (_listRef: object): object => ({});
