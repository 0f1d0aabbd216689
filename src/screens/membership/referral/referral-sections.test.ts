import { createReferralSections } from './referral-sections';

afterAll(() => void jest.useRealTimers());

test('shows the correct month names on the 31st of a month', () => {
  jest.useFakeTimers({ now: new Date(2026, 0, 31, 23) });
  const affiliatedUsersSpending = [
    { year: 2025, month: 11, totalSpending: '30.0' },
    { year: 2026, month: 1, totalSpending: '0.0' },
    { year: 2025, month: 12, totalSpending: '20.0' },
  ];
  const [countSection, spendingSection] = createReferralSections(
    { totalAffiliatedUserCount: 4, affiliatedUsersSpending },
    true,
  );
  expect(countSection?.data.map(({ value }) => value)).toEqual(['4', '0']);
  expect(spendingSection?.data.map(({ title, description, value }) => [title, description, value])).toEqual([
    ['This Month', 'As of 31/01/2026', '$0.00'],
    ['Previous Month', 'Total Spending', '$20.00'],
    ['November 2025', 'Total Spending', '$30.00'],
  ]);
  expect(createReferralSections({ affiliatedUsersSpending }, false)).toHaveLength(1);
});
