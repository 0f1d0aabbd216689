/** Wraps `window.location`, whose methods cannot be mocked in tests. */
export const page = {
  open: (url: string) => window.location.assign(url),
  reload: () => window.location.reload(),
};
