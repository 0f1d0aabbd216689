// Finishes the bundled page: it shows the brand's first picture before any script has loaded, and the application's
// script comes in parts. A browser parses these side by side, and after a release it loads only those that have changed.
import { createHash } from 'node:crypto';
import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { tsImport } from 'tsx/esm/api';

/** About how long a part is (characters). */
const PART = 300_000;

const { readBuildSettings } = await tsImport('../src/core/build-settings.ts', import.meta.url);
const { splashPicture } = await tsImport('../src/theme/splash.ts', import.meta.url);
const [page] = process.argv.slice(2);
const picture = splashPicture(readBuildSettings(process.env));

/** Cuts between modules. The first ones are those of the libraries, which most releases leave as they are. */
function cut(code) {
  const parts = [''];
  for (const module of code.split(/^(?=__d\()/m)) {
    if (parts.at(-1).length > PART) parts.push('');
    parts.push(parts.pop() + module);
  }
  return parts;
}

function cutScript(tag, folder, name) {
  const file = join(dirname(page), folder, `${name}.js`);
  const parts = cut(readFileSync(file, 'utf8'));
  rmSync(file);
  return parts
    .map((part) => {
      const partName = `index-${createHash('md5').update(part).digest('hex')}`;
      writeFileSync(join(dirname(page), folder, `${partName}.js`), part);
      return tag.replace(name, partName);
    })
    .join('');
}

writeFileSync(
  page,
  readFileSync(page, 'utf8')
    .replace('<!-- splash -->', () => picture)
    .replace(/<script src="([^"]*\/)(index-\w+)\.js"[^>]*><\/script>/, cutScript),
);
