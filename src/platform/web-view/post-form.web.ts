/**
 * Posts fields into the frame of this name. It happens from the application's page, since a sandboxed document
 * would hand its limits on to the page that answers, which then loses its cookies.
 */
export function postForm(
  { action, fields }: { action: string; fields: Record<string, string> },
  frame: string,
) {
  if (!/^https?:/i.test(action)) return;
  const form = document.createElement('form');
  Object.assign(form, { method: 'post', action, target: frame, hidden: true });
  for (const [name, value] of Object.entries(fields)) {
    form.append(Object.assign(document.createElement('input'), { type: 'hidden', name, value }));
  }
  document.body.append(form);
  // A field named "submit" would hide the form's own.
  HTMLFormElement.prototype.submit.call(form);
  form.remove();
}
