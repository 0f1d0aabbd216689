import type { Money } from '@/core/records';

/**
 * An amount as the server sends it. `undefined`, `null` and an empty string mean that the amount is missing.
 */
export type Amount = Money | number | null | undefined;

/** A decimal number. For 12.90, `units` is 1290 and `places` is 2. */
interface Decimal {
  units: bigint;
  places: number;
}

const ZERO = BigInt(0);

const appendZeros = (units: bigint, count: number) => BigInt(`${units}${'0'.repeat(count)}`);

function parseAmount(amount: Amount): Decimal | null {
  const [, sign, whole = '', decimals = '', exponent = 0] =
    /^\s*([+-]?)(\d*)\.?(\d*)(?:e([+-]\d{1,3}))?\s*$/.exec(String(amount ?? '')) ?? [];
  if (!whole && !decimals) return null;
  const units = BigInt(`${sign}${whole}${decimals}`);
  const places = decimals.length - Number(exponent);
  return places < 0 ? { units: appendZeros(units, -places), places: 0 } : { units, places };
}

function formatDecimal({ units, places }: Decimal): Money {
  const digits = String(units)
    .replace('-', '')
    .padStart(places + 1, '0');
  const decimalPointIndex = digits.length - places;
  return `${units < ZERO ? '-' : ''}${digits.slice(0, decimalPointIndex)}${places ? `.${digits.slice(decimalPointIndex)}` : ''}`;
}

/** Returns whether the value is an amount. Zero is an amount, but an empty string is not. */
export const isAmount = (amount: Amount) => parseAmount(amount) !== null;

/**
 * Returns -1 if the first amount is lower, 1 if it is higher, and 0 if both are equal. Returns NaN if an
 * amount is missing, which makes checks such as `compareAmounts(a, b) < 0` false.
 */
export function compareAmounts(first: Amount, second: Amount): number {
  const [a, b] = [parseAmount(first), parseAmount(second)];
  if (!a || !b) return Number.NaN;
  const difference = appendZeros(a.units, b.places) - appendZeros(b.units, a.places);
  return difference < ZERO ? -1 : difference > ZERO ? 1 : 0;
}

/** Adds amounts without rounding errors. Skips missing amounts. */
export function addAmounts(...amounts: Amount[]): Money {
  const decimals = amounts.map(parseAmount).filter((decimal) => decimal !== null);
  const places = Math.max(0, ...decimals.map((decimal) => decimal.places));
  return formatDecimal({
    units: decimals.reduce((sum, decimal) => sum + appendZeros(decimal.units, places - decimal.places), ZERO),
    places,
  });
}

export const subtractAmounts = (amount: Amount, deduction: Amount) =>
  addAmounts(amount, multiplyAmounts(deduction, -1));

/** Multiplies two amounts without rounding errors. Returns null if either amount is missing. */
export function multiplyAmounts(first: Amount, second: Amount): Money | null {
  const [a, b] = [parseAmount(first), parseAmount(second)];
  return a && b && formatDecimal({ units: a.units * b.units, places: a.places + b.places });
}

/**
 * Rounds an amount to the given number of decimal places. Halves are rounded away from zero. Returns null if
 * the amount is missing.
 */
export function roundAmount(amount: Amount, places: number): Money | null {
  const decimal = parseAmount(amount);
  if (!decimal) return null;
  const { units } = decimal;
  const extraPlaces = decimal.places - places;
  if (extraPlaces <= 0) return formatDecimal({ units: appendZeros(units, -extraPlaces), places });
  const divisor = appendZeros(BigInt(1), extraPlaces);
  const roundingOffset = (divisor / BigInt(2)) * BigInt(units < ZERO ? -1 : 1);
  return formatDecimal({ units: (units + roundingOffset) / divisor, places });
}

/** Returns the first amount that is not missing. Zero does not count as missing. */
export const getFirstAmount = (...candidates: Amount[]): Amount => candidates.find(isAmount);
