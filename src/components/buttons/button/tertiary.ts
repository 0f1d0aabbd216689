import type { ButtonProps } from './Button';

/** A button of a dialog or an empty page; `primary` asks for the filled look. */
export type ButtonEntry = ButtonProps & { primary?: boolean };

const LOOKS = ['primary', 'secondary', 'tertiary'];

/** Renders an entry in the tertiary colours unless it names another look. */
export const tertiaryByDefault = <Entry extends ButtonEntry>(entry: Entry): Entry => ({
  tertiary: !LOOKS.some((look) => look in entry),
  ...entry,
});
