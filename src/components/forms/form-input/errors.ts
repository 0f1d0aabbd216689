/** What is wrong with a field: the text itself, or the server's record of it. */
export type FieldErrors = string | { fullMessage?: string | readonly string[] | null } | null;

export function getErrorText(errors?: FieldErrors): string {
  const message = typeof errors === 'string' ? errors : errors?.fullMessage;
  return (typeof message === 'string' ? message : message?.join('. ')) ?? '';
}
