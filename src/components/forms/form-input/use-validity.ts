import { useState } from 'react';
import { isEmpty } from '@/core/json';
import type { Json } from '@/core/records';

/** Tracks whether a required field has been emptied; it counts as valid until the customer types. */
export function useValidity(value: Json, isRequired: boolean) {
  const [isValid, setValid] = useState(true);
  const [judged, setJudged] = useState(value);
  if (value !== judged) {
    setJudged(value);
    // The form may fill the field by itself.
    if (!isEmpty(value)) setValid(true);
  }
  const judge = (text: Json = value) => {
    if (isRequired) setValid(!isEmpty(text));
  };
  return { isValid, setValid, judge };
}
