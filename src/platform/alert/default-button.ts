let text = () => 'OK';

/** Takes the text of the button that an alert without buttons gets; it is asked for at each showing. */
export function setDefaultButton(getText: () => string) {
  text = getText;
}

export const defaultButton = () => text();
