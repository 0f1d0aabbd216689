import { useState } from 'react';
import { isEmpty } from '@/core/json';
import type { Json } from '@/core/records';

/**
 * Tracks whether a required field has been emptied. The field counts as valid until the customer edits it.
 */
export function useValidity(value: Json, isRequired: boolean) {
  const [isValid, setValid] = useState(true);
  const [previousValue, setPreviousValue] = useState(value);
  if (value !== previousValue) {
    setPreviousValue(value);
    // Clear the error when the form sets a value, because `updateValidity` only runs when the customer types.
    if (!isEmpty(value)) setValid(true);
  }
  const updateValidity = (text: Json = value) => {
    if (isRequired) setValid(!isEmpty(text));
  };
  return { isValid, setValid, updateValidity };
}
