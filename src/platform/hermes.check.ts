// Never run: the type check fails here as soon as a setting or a package declares what Hermes lacks.

// @ts-expect-error
[1].toSorted();
// @ts-expect-error
Object.groupBy([1], String);
// @ts-expect-error
new Set([1]).values().map(String);
