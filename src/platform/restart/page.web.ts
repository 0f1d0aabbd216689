/** The browser's own `location` cannot be watched by a test. */
export const page = {
  open: (address: string) => window.location.assign(address),
  reload: () => window.location.reload(),
};
