// Nothing to install: browsers already have `crypto.getRandomValues`.
export {};
