/**
 * Replaces the package `stacktrace-js`, with which jest-expo finds the mocks of native modules. The package
 * removes round brackets from file paths, so tests would fail in a folder such as "shop (1)". Remove this file
 * when jest-expo finds the mocks there without it.
 */
export const getSync = () =>
  [...new Error().stack!.matchAll(/ \((.+):\d+:\d+\)$| at (.+):\d+:\d+$/gm)].map(
    ([, pathInBrackets, path]) => ({ fileName: pathInBrackets ?? path }),
  );
