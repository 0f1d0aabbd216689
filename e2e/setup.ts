import { enableAccessibilityChecks, takeAccessibilityIssues } from './accessibility';

enableAccessibilityChecks();

afterEach(async () => {
  const findings = await takeAccessibilityIssues();
  if (findings.length > 0) throw new Error(`Accessibility findings:\n\n${findings.join('\n\n')}`);
});
