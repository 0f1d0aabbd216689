/*
 * Fails a test afterwards if accessibility issues were collected, and lists them all.
 */
import { enableAccessibilityChecks, takeAccessibilityIssues } from './accessibility';

enableAccessibilityChecks();

afterEach(async () => {
  const issues = await takeAccessibilityIssues();
  if (issues.length > 0) throw new Error(`Accessibility issues:\n\n${issues.join('\n\n')}`);
});
