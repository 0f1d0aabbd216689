import { useState } from 'react';

/**
 * Keeps the text as the customer typed it, while the parent receives a cleaned version, such as a phone
 * number without spaces. A new `value` replaces the text only if it differs from that version.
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
