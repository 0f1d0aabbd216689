/*
 * Checks the edge cases of three small views: how a progress bar clamps and rounds, when a badge
 * hides or shortens its count, and how many parts a divider has.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';
import { BadgeView } from '@/components/feedback/badge-view';
import { ProgressBar, type ProgressBarProps } from '@/components/feedback/progress-bar';
import { HrLine } from '@/components/layout/hr-line';

// The width is the value's share of the range from `min` to `max`, so 75 between 50 and the
// default 100 gives 25 / 50 = 50%. An empty range gives 0%.
test.each<[ProgressBarProps, `${number}%`]>([
  [{}, '0%'],
  [{ value: -5 }, '0%'],
  [{ value: 33.333 }, '33.33%'],
  [{ value: 37.5 }, '37.5%'],
  [{ value: 150 }, '100%'],
  [{ max: 0 }, '0%'],
  [{ min: 50, value: 75 }, '50%'],
])('fills a progress bar with the props %p to %s', (props, width) => {
  // The caller's width of 5 must lose to the computed width.
  render(<ProgressBar {...props} progressBarStyle={{ width: 5 }} />);
  expect(screen.getByRole('progressbar').props['aria-valuetext']).toBe(width);
  expect(StyleSheet.flatten(screen.UNSAFE_getAllByType(View).at(-1)?.props.style).width).toBe(width);
});

test.each([
  [0, null],
  [1, '1'],
  [99, '99'],
  [100, '99+'],
])('renders the badge for a count of %d as %p', (count, text) => {
  render(<BadgeView count={count} />);
  if (text) expect(screen.getByText(text)).toBeOnTheScreen();
  else expect(screen.toJSON()).toBeNull();
});

test("draws a line on both sides of a divider's text", () => {
  const { rerender } = render(<HrLine text="" />);
  // Without text there is a single line. With text there are three children: a line, the text and
  // another line.
  expect(screen.root.children).toHaveLength(1);
  rerender(<HrLine text="or" />);
  expect(screen.root.children).toHaveLength(3);
});
