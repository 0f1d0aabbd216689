/** Does nothing on phones, because only browsers report double clicks. */
export const ignoreSecondClicks = () => {};
