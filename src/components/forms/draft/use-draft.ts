import { useState } from 'react';

/**
 * Keeps an input's text exactly as typed, while the parent receives a cleaned value, such as a phone number
 * without spaces. The typed text stays when the parent passes that cleaned value back. Any other new `value`
 * replaces it.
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
