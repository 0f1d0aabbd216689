// Puts the brand's first picture into the bundled page, which shows it before any script has loaded.
import { readFileSync, writeFileSync } from 'node:fs';
import { tsImport } from 'tsx/esm/api';

const { readBuildSettings } = await tsImport('../src/core/build-settings.ts', import.meta.url);
const { splashPicture } = await tsImport('../src/theme/splash.ts', import.meta.url);
const [page] = process.argv.slice(2);
const picture = splashPicture(readBuildSettings(process.env));
writeFileSync(
  page,
  readFileSync(page, 'utf8').replace('<!-- splash -->', () => picture),
);
