/**
 * Submits a form into the frame or tab named `targetName`. Adds the form to the app's own page. If a
 * sandboxed document submitted the form, its restrictions would also apply to the response page, which would
 * then lose its cookies.
 */
export function postForm(
  { action, fields }: { action: string; fields: Record<string, string> },
  targetName: string,
) {
  if (!/^https?:/i.test(action)) return;
  const form = document.createElement('form');
  Object.assign(form, { method: 'post', action, target: targetName, hidden: true });
  for (const [name, value] of Object.entries(fields)) {
    form.append(Object.assign(document.createElement('input'), { type: 'hidden', name, value }));
  }
  document.body.append(form);
  // Call the method of the prototype, because a field named "submit" would hide `form.submit`.
  HTMLFormElement.prototype.submit.call(form);
  form.remove();
}
