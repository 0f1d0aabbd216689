// Never run: the type check fails here as soon as a setting or a package declares what Hermes lacks.

// @ts-expect-error
[1].toSorted();
