import type { DevSwitches, RequestRule, ResetOptions, Shop } from '../state/shop';
import { clearChecksums } from '../wire/checksums';
import { fromWireFormat, toCamelCaseKey, toSnakeCaseKey } from '../wire/convert';
import { ErrorResponse } from '../wire/errors';
import { Redirect, type Routes, UnwrappedResponse } from '../wire/routing';
import { ensureFound, type Json, type ShopRequest } from '../wire/shop-request';
import { escapeHtml } from '../wire/text';
import { createPage, renderButton } from './page';

const switchValues = {
  maintenance: ['off', 'html', 'page'],
  version: ['current', 'newer', 'forced', 'maintenance'],
} as const;

const createValidationError = (message: string) => new ErrorResponse(422, { message });

const isObject = (value: Json) => value !== null && typeof value === 'object' && !Array.isArray(value);

/** Returns the key as `target` spells it. The docs use snake case, but the sample settings use camel case. */
const findKey = (target: Json, key: string) =>
  [key, toCamelCaseKey(key), toSnakeCaseKey(key)].find((name) => Object.hasOwn(target, name)) ?? key;

/** Merges objects recursively. Any other value, such as a list, replaces the old one. */
function mergeDeep(target: Json, changes: Json): Json {
  if (!isObject(target) || !isObject(changes)) return changes;
  const merged = { ...target };
  for (const [name, value] of Object.entries(changes)) {
    const key = findKey(merged, name);
    merged[key] = mergeDeep(merged[key], value);
  }
  return merged;
}

function parseRule(rule: Json): RequestRule {
  if (typeof rule?.path !== 'string')
    throw createValidationError('Every rule needs a path, such as "carts/*".');
  return { ...rule };
}

function updateSwitches(req: ShopRequest): DevSwitches {
  const { switches } = req.shop;
  const changes = req.body;
  for (const name of ['maintenance', 'version'] as const) {
    if (changes[name] === undefined) continue;
    if (!(switchValues[name] as readonly string[]).includes(changes[name])) {
      throw createValidationError(`${name} must be one of ${switchValues[name].join(', ')}.`);
    }
    Object.assign(switches, { [name]: changes[name] });
  }
  if (changes.rules !== undefined) {
    const rules = typeof changes.rules === 'string' ? parseRules(changes.rules || '[]') : changes.rules;
    if (!Array.isArray(rules)) throw createValidationError('rules must be a list.');
    switches.rules = rules.map(parseRule);
  }
  return switches;
}

function parseRules(text: string): Json {
  try {
    return fromWireFormat(JSON.parse(text));
  } catch {
    throw createValidationError('The rules are not valid JSON.');
  }
}

const renderSelect = (name: keyof typeof switchValues, value: string) =>
  `<label>${name} <select name="${name}">${switchValues[name]
    .map((choice) => `<option${choice === value ? ' selected' : ''}>${choice}</option>`)
    .join('')}</select></label>`;

const EXAMPLE_RULES = JSON.stringify([
  { path: 'carts/*', delay: 3000 },
  { path: 'products/*', times: 1, status: 500, message: 'Out of order' },
]);

const renderSwitchPage = (switches: DevSwitches) =>
  createPage(
    'Switches',
    `<form method="post">${renderSelect('maintenance', switches.maintenance)}${renderSelect('version', switches.version)}
    <label>rules <textarea name="rules">${escapeHtml(JSON.stringify(switches.rules, null, 2))}</textarea></label>
    <p>Each rule has a path (<code>carts/*</code>, where <code>*</code> stands for one segment) and any of method, times, delay (ms), drop, loseResponse (the request succeeds, but its response is cut off), status, code and message. The first matching rule applies.</p>
    <p>Example: every cart takes three seconds to load, and the next product page fails.<br><code>${escapeHtml(EXAMPLE_RULES)}</code></p>
    <button>Save</button></form><p>${renderButton('/dev/sign_out', 'Sign out all customers')} <a href="/dev">Back</a></p>`,
    switches,
  );

const timestampPattern = /^\d{4}-\d\d-\d\dT\d\d:\d\d/;

function getRecords({ shop, pathParams: path }: ShopRequest): Json[] {
  const records = shop[toCamelCaseKey(path.list ?? '') as keyof Shop] as unknown;
  if (!Array.isArray(records)) throw new ErrorResponse(404);
  return records;
}

function updateRecord(req: ShopRequest) {
  const { shop, pathParams: path, body } = req;
  const record = ensureFound(
    getRecords(req).find(({ id, code }: { id: unknown; code: unknown }) =>
      [String(id), code].includes(path.id),
    ),
  );
  for (const [key, value] of Object.entries(body)) {
    if (key === 'id') continue;
    const isTimestamp = typeof value === 'string' && timestampPattern.test(value);
    record[key] = isTimestamp ? new Date(value) : mergeDeep(record[key], value);
  }
  clearChecksums(shop);
  if (['skus', 'products', 'colorOptions'].includes(toCamelCaseKey(path.list ?? '')))
    shop.catalogUpdatedAt = shop.clock.now();
  return new UnwrappedResponse({ record });
}

function parseTime(value: string) {
  const time = new Date(value);
  if (Number.isNaN(time.getTime()))
    throw createValidationError('now must be a time, such as 2025-03-01T09:30:00+08:00.');
  return time;
}

export const switchRoutes = (resetShop: (options: ResetOptions) => void): Routes => ({
  'POST /dev/reset': ({ body }) => {
    const now = body.now ? parseTime(body.now) : undefined;
    resetShop({ now, empty: !!body.empty, products: Number(body.products) || 0, brand: body.brand });
    return new Redirect('/dev');
  },
  // Changes the time and keeps the data, as if the time had passed.
  'POST /dev/clock': ({ shop, body }) => {
    shop.clock.setTime(parseTime(body.now));
    return new Redirect('/dev');
  },
  'GET /dev/switches': ({ shop }) => renderSwitchPage(shop.switches),
  'PUT /dev/switches': (req) => renderSwitchPage(updateSwitches(req)),
  'POST /dev/switches': (req) => new Redirect('/dev/switches', updateSwitches(req)),
  'PUT /dev/settings/:name': ({ shop, pathParams: path, rawBody: raw }) => {
    if (raw.value === undefined) throw createValidationError('A setting needs a value.');
    const setting = shop.settings.find(({ name }) => name === path.name);
    if (setting) setting.value = raw.merge ? mergeDeep(setting.value, raw.value) : raw.value;
    else shop.settings.push({ name: path.name ?? '', value: raw.value });
    clearChecksums(shop);
    return new Redirect('/dev');
  },
  'GET /dev/records/:list': (req) => new UnwrappedResponse({ records: getRecords(req) }),
  'PUT /dev/records/:list/:id': updateRecord,
  'POST /dev/sign_out': ({ shop }) => {
    shop.sessions.clear();
    return new Redirect('/dev');
  },
});
