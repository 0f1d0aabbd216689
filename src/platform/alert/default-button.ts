let text = () => 'OK';

/** Sets the text of the default button; it is read each time an alert is shown. */
export function setDefaultButton(getText: () => string) {
  text = getText;
}

export const defaultButton = () => text();
