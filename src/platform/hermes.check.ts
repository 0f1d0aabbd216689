// This file is only type-checked, never run. The type check fails here if a compiler setting or a package
// declares functions that Hermes lacks.

// @ts-expect-error
[1].toSorted();
