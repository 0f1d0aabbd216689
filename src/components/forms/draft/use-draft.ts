import { useState } from 'react';

/**
 * Keeps an input's text as typed, while the parent receives a normalised value, such as a phone number
 * without spaces. The text stays the same when the parent passes the normalised value back. Any other new
 * `value` replaces the text.
 */
export function useDraft(value: string) {
  const [draft, setDraft] = useState({ text: value, reportedValue: value, value });
  if (value !== draft.value) {
    const text = value === draft.reportedValue ? draft.text : value;
    setDraft({ text, reportedValue: value, value });
  }
  const updateDraft = (text: string, reportedValue = text) => setDraft({ text, reportedValue, value });
  return [draft.text, updateDraft] as const;
}
