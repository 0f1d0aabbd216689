/** Does nothing on phones, because only browser windows are wider than the app. */
export const enableSideWheelScrolling = () => {};
