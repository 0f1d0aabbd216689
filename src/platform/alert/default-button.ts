let getButtonText = () => 'OK';

/** Sets the function that returns the default button's text. It is called each time an alert appears. */
export function setDefaultButtonText(getText: () => string) {
  getButtonText = getText;
}

export const getDefaultButtonText = () => getButtonText();
