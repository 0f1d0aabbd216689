/** A field's error: either the message itself, or the error record from the server's response. */
export type FieldErrors = string | { fullMessage?: string | readonly string[] | null } | null;

export function getErrorText(errors?: FieldErrors): string {
  const message = typeof errors === 'string' ? errors : errors?.fullMessage;
  return (typeof message === 'string' ? message : message?.join('. ')) ?? '';
}
