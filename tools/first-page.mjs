// Puts the brand's first picture into the bundled page, which shows it before any script has loaded.
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { tsImport } from 'tsx/esm/api';
import { root } from './machine.mjs';

// The bundler reads the same files, and what is set first counts.
for (const name of ['.env.production.local', '.env.local', '.env.production', '.env'])
  if (existsSync(join(root, name))) process.loadEnvFile(join(root, name));

const { readBuildSettings } = await tsImport('../src/core/build-settings.ts', import.meta.url);
const { splashPicture } = await tsImport('../src/theme/splash.ts', import.meta.url);
const [page] = process.argv.slice(2);
const picture = splashPicture(readBuildSettings(process.env));
writeFileSync(
  page,
  readFileSync(page, 'utf8').replace('<!-- splash -->', () => picture),
);
