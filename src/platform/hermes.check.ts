// Never runs. The type check fails here if a setting or a package declares functions that Hermes lacks.

// @ts-expect-error
[1].toSorted();
