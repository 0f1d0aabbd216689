let getButtonText = () => 'OK';

/**
 * Sets the function that returns the default button's text. It is called for every alert, so that the text is
 * in the current language.
 */
export function setDefaultButtonText(getText: () => string) {
  getButtonText = getText;
}

export const getDefaultButtonText = () => getButtonText();
