import type { Money } from '@/core/records';

/** An amount as the server sends it; undefined, null and "" mean missing. */
export type Amount = Money | number | null | undefined;

/** The value is `units` with the decimal mark before its last `places` digits. */
interface Decimal {
  units: bigint;
  places: number;
}

const NONE = BigInt(0);

const scaled = (units: bigint, places: number) => BigInt(`${units}${'0'.repeat(places)}`);

function read(amount: Amount): Decimal | null {
  const [, sign, whole = '', decimals = '', exponent = 0] =
    /^\s*([+-]?)(\d*)\.?(\d*)(?:e([+-]\d{1,3}))?\s*$/.exec(String(amount ?? '')) ?? [];
  if (!whole && !decimals) return null;
  const units = BigInt(`${sign}${whole}${decimals}`);
  const places = decimals.length - Number(exponent);
  return places < 0 ? { units: scaled(units, -places), places: 0 } : { units, places };
}

function write({ units, places }: Decimal): Money {
  const digits = String(units)
    .replace('-', '')
    .padStart(places + 1, '0');
  const mark = digits.length - places;
  return `${units < NONE ? '-' : ''}${digits.slice(0, mark)}${places ? `.${digits.slice(mark)}` : ''}`;
}

/** Zero is an amount. */
export const isAmount = (amount: Amount) => read(amount) !== null;

/** Negative when the first amount is lower; NaN when one is missing, so that every comparison is false. */
export function compareAmounts(first: Amount, second: Amount): number {
  const [a, b] = [read(first), read(second)];
  if (!a || !b) return Number.NaN;
  const difference = scaled(a.units, b.places) - scaled(b.units, a.places);
  return difference < NONE ? -1 : difference > NONE ? 1 : 0;
}

/** The exact sum; missing amounts are skipped. */
export function addAmounts(...amounts: Amount[]): Money {
  const parts = amounts.map(read).filter((part) => part !== null);
  const places = Math.max(0, ...parts.map((part) => part.places));
  return write({
    units: parts.reduce((sum, part) => sum + scaled(part.units, places - part.places), NONE),
    places,
  });
}

export const subtractAmounts = (amount: Amount, less: Amount) =>
  addAmounts(amount, multiplyAmounts(less, -1));

/** The exact product, null when a factor is missing. */
export function multiplyAmounts(first: Amount, second: Amount): Money | null {
  const [a, b] = [read(first), read(second)];
  return a && b && write({ units: a.units * b.units, places: a.places + b.places });
}

/** The amount with that many decimals, halves rounded away from zero; null when there is none. */
export function roundAmount(amount: Amount, places: number): Money | null {
  const exact = read(amount);
  if (!exact) return null;
  const { units } = exact;
  const surplus = exact.places - places;
  if (surplus <= 0) return write({ units: scaled(units, -surplus), places });
  const unit = scaled(BigInt(1), surplus);
  const half = (unit / BigInt(2)) * BigInt(units < NONE ? -1 : 1);
  return write({ units: (units + half) / unit, places });
}

/** The first of the candidates that holds an amount; zero is one. */
export const getFirstAmount = (...candidates: Amount[]): Amount => candidates.find(isAmount);
