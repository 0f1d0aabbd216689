import {
  addAmounts,
  compareAmounts,
  isAmount,
  multiplyAmounts,
  roundAmount,
  subtractAmounts,
} from './decimal';

test.each([
  ['12.90', '12.9', 0],
  ['12.10', '12.90', -1],
  ['-0.01', 0, -1],
  [9007199254740993n.toString(), '9007199254740992', 1],
  ['100', 20, 1],
])('compares %s with %s and returns %i', (first, second, result) => {
  expect(compareAmounts(first, second)).toBe(result);
});

test('returns NaN if an amount is missing, so that every comparison is false', () => {
  for (const missingAmount of [undefined, null, '', ' ', '.', '-', 'free', '1,000', Number.NaN]) {
    expect(isAmount(missingAmount)).toBe(false);
    expect([compareAmounts(missingAmount, 1) < 0, compareAmounts(1, missingAmount) >= 0]).toEqual([
      false,
      false,
    ]);
  }
  expect([0, '0', '0.00', '.5', 1e-7, 1e21].every(isAmount)).toBe(true);
});

test('adds and multiplies amounts without rounding errors', () => {
  expect(addAmounts('0.1', 0.2)).toBe('0.3');
  expect(addAmounts('20.00', null, '-5.5', undefined)).toBe('14.50');
  expect(addAmounts()).toBe('0');
  expect(subtractAmounts('1000', '999.95')).toBe('0.05');
  expect(subtractAmounts(1, 3)).toBe('-2');
  expect(multiplyAmounts('1.15', 3)).toBe('3.45');
  expect(multiplyAmounts(null, 3)).toBeNull();
});

test.each([
  ['1.005', 2, '1.01'],
  ['-1.005', 2, '-1.01'],
  ['-0.004', 2, '0.00'],
  [2.5, 0, '3'],
  ['7', 2, '7.00'],
  [1e21, 0, `1${'0'.repeat(21)}`],
])('rounds %s to %i decimal places', (amount, places, result) => {
  expect(roundAmount(amount, places)).toBe(result);
});
