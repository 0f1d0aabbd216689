import { switchOnAccessChecks, takeAccessFindings } from './access';

switchOnAccessChecks();

afterEach(async () => {
  const findings = await takeAccessFindings();
  if (findings.length > 0) throw new Error(`Accessibility findings:\n\n${findings.join('\n\n')}`);
});
