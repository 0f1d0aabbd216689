let getButtonText = () => 'OK';

/**
 * Sets the function that returns the text of an alert's default button. The function is called again for
 * every alert, so that the text is always in the current language.
 */
export function setDefaultButtonText(getText: () => string) {
  getButtonText = getText;
}

export const getDefaultButtonText = () => getButtonText();
