/** Only browsers tell the second click of two from a new one. */
export const ignoreSecondClicks = () => {};
