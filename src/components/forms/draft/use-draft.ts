import { useState } from 'react';

/**
 * Keeps the text as typed while the parent gets a cleaned version, such as a phone number without spaces. The
 * parent's value replaces the text only when it differs from what was last reported.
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
