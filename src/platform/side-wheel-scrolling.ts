/** Only browser windows are wider than the application. */
export const enableSideWheelScrolling = () => {};
