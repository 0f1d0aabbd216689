// A browser brings its own secure random source.
export {};
