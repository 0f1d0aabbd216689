import { useState } from 'react';
import type { Json } from '@/core/records';
import { isEmpty } from '@/core/trees';

/** Whether a required field has been left without a text. It is right until somebody has typed. */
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
