import type { ButtonProps } from './Button';

/** A button of a dialog or an empty page; `primary` asks for the filled look. */
export type ButtonEntry = ButtonProps & { primary?: boolean };

const LOOKS = ['primary', 'secondary', 'tertiary'];

/** Makes an entry tertiary unless it names a variant itself. */
export const tertiaryByDefault = <Entry extends ButtonEntry>(entry: Entry): Entry => ({
  tertiary: !LOOKS.some((look) => look in entry),
  ...entry,
});
