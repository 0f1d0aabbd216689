/** The error of a field: either the message itself, or the record from the server's response. */
export type FieldErrors = string | { fullMessage?: string | readonly string[] | null } | null;

export function getErrorText(errors?: FieldErrors): string {
  const message = typeof errors === 'string' ? errors : errors?.fullMessage;
  return (typeof message === 'string' ? message : message?.join('. ')) ?? '';
}
