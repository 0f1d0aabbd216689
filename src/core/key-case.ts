import { isRecord } from './json';
import type { Json } from './records';

/** Caches the converted keys, since responses repeat the same few keys thousands of times. */
function memoise(convert: (text: string) => string): (text: string) => string {
  const cache = new Map<string, string>();
  return (text) => {
    let result = cache.get(text);
    if (result === undefined) {
      result = convert(text);
      // Limit the cache size, since keys can also be dates or IDs, which rarely repeat.
      if (cache.size > 5000) cache.clear();
      cache.set(text, result);
    }
    return result;
  };
}

export const camelCase = memoise((text) =>
  text
    .replace(/([a-z])([A-Z])/g, '$1 $2')
    .toLowerCase()
    .split(/[_\-. ]+/)
    .filter(Boolean)
    .map((word, index) => (index ? capitalise(word) : word))
    .join('')
    .replace(/\d[a-z]/g, (pair) => pair.toUpperCase()),
);

export const toSnakeCaseKey = memoise((text) => text.replace(/([a-z\d])([A-Z])/g, '$1_$2').toLowerCase());

export const pascalCase = (text: string) => capitalise(camelCase(text));

const capitalise = (word: string) => word.charAt(0).toUpperCase() + word.slice(1);

interface CamelCaseOptions {
  /** Snake-case paths to objects whose own keys stay unchanged, such as "data.pay_params". */
  stopPaths?: readonly string[];
  /** Whether to also convert keys that contain "|". By default, they stay unchanged. */
  convertPipeKeys?: boolean;
}

const camelCaseExceptPipeKeys = memoise((key) => (key.includes('|') ? key : camelCase(key)));

/**
 * Converts the keys of a response to camel case. Responses can be several megabytes in size, so avoid extra
 * allocations here.
 */
export function convertKeysToCamelCase(
  tree: Json,
  { stopPaths = [], convertPipeKeys = false }: CamelCaseOptions = {},
): Json {
  const convertKey = convertPipeKeys ? camelCase : camelCaseExceptPipeKeys;
  const convertNode = (node: Json, remainingPaths: readonly string[]): Json => {
    if (Array.isArray(node)) return node.map((item) => convertNode(item, remainingPaths));
    if (!isRecord(node)) return node;
    const result: Record<string, Json> = {};
    for (const key of Object.keys(node)) {
      const childPaths = remainingPaths.length ? getChildPaths(remainingPaths, key) : remainingPaths;
      result[convertKey(key)] = remainingPaths.includes(key) ? node[key] : convertNode(node[key], childPaths);
    }
    return result;
  };
  return convertNode(tree, stopPaths);
}

const getChildPaths = (paths: readonly string[], key: string) =>
  paths.filter((path) => path.startsWith(`${key}.`)).map((path) => path.slice(key.length + 1));

/**
 * Converts the keys of a request to snake case. Keys that contain "|" or start with "__" are server
 * expressions and stay unchanged.
 */
export function convertKeysToSnakeCase(tree: Json): Json {
  if (Array.isArray(tree)) return tree.map(convertKeysToSnakeCase);
  if (!isRecord(tree)) return tree;
  return Object.fromEntries(
    Object.entries(tree).map(([key, value]) => [
      key.includes('|') || key.startsWith('__') ? key : toSnakeCaseKey(key),
      convertKeysToSnakeCase(value),
    ]),
  );
}
