import { useState } from 'react';

/**
 * Holds what has been typed while its owner gets it in another form, such as a phone number without its blanks.
 * The owner's value takes over only when it changes to something else than what was last reported.
 */
export function useDraft(value: string) {
  const [draft, setDraft] = useState({ text: value, reported: value, value });
  if (value !== draft.value) {
    const text = value === draft.reported ? draft.text : value;
    setDraft({ text, reported: value, value });
  }
  const type = (text: string, reported = text) => setDraft({ text, reported, value });
  return [draft.text, type] as const;
}
