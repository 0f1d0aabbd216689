import { isRecord } from './json';
import type { Json } from './records';

/**
 * The server writes keys in snake case, the application in camel case.
 * Replies repeat a small vocabulary thousands of times, so converted words are remembered.
 */
function remembered(convert: (text: string) => string): (text: string) => string {
  const known = new Map<string, string>();
  return (text) => {
    let result = known.get(text);
    if (result === undefined) {
      result = convert(text);
      // Keys can also be dates or ids, which would otherwise pile up.
      if (known.size > 5000) known.clear();
      known.set(text, result);
    }
    return result;
  };
}

export const camelCase = remembered((text) =>
  text
    .replace(/([a-z])([A-Z])/g, '$1 $2')
    .toLowerCase()
    .split(/[_\-. ]+/)
    .filter(Boolean)
    .map((word, index) => (index ? capitalised(word) : word))
    .join('')
    .replace(/\d[a-z]/g, (pair) => pair.toUpperCase()),
);

export const toSnakeCaseKey = remembered((text) => text.replace(/([a-z\d])([A-Z])/g, '$1_$2').toLowerCase());

export const pascalCase = (text: string) => capitalised(camelCase(text));

const capitalised = (word: string) => word.charAt(0).toUpperCase() + word.slice(1);

interface CamelCaseOptions {
  /** Dot paths in the server's form; the record at the end of one keeps its keys. */
  stopPaths?: readonly string[];
  /** Converts keys that contain "|" too, which otherwise keep their form. */
  convertPipeKeys?: boolean;
}

const camelCaseButExpressions = remembered((key) => (key.includes('|') ? key : camelCase(key)));

/** Runs over every reply, some of them megabytes long, so it allocates nothing but the result. */
export function toCamelCase(
  tree: Json,
  { stopPaths = [], convertPipeKeys = false }: CamelCaseOptions = {},
): Json {
  const keyOf = convertPipeKeys ? camelCase : camelCaseButExpressions;
  const convert = (node: Json, stops: readonly string[]): Json => {
    if (Array.isArray(node)) return node.map((item) => convert(item, stops));
    if (!isRecord(node)) return node;
    const result: Record<string, Json> = {};
    for (const key of Object.keys(node)) {
      const below = stops.length ? pathsBelow(stops, key) : stops;
      result[keyOf(key)] = stops.includes(key) ? node[key] : convert(node[key], below);
    }
    return result;
  };
  return convert(tree, stopPaths);
}

const pathsBelow = (paths: readonly string[], key: string) =>
  paths.filter((path) => path.startsWith(`${key}.`)).map((path) => path.slice(key.length + 1));

/** Keys that contain "|" or begin with "__" are the server's own expressions and keep their form. */
export function toSnakeCase(tree: Json): Json {
  if (Array.isArray(tree)) return tree.map(toSnakeCase);
  if (!isRecord(tree)) return tree;
  return Object.fromEntries(
    Object.entries(tree).map(([key, value]) => [
      key.includes('|') || key.startsWith('__') ? key : toSnakeCaseKey(key),
      toSnakeCase(value),
    ]),
  );
}
