// Finishes the bundled page. Adds the brand's splash screen, which is visible before any script has loaded,
// and splits the app's script into parts. Browsers parse these in parallel and, after a release, load only
// those that have changed.
import { createHash } from 'node:crypto';
import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { tsImport } from 'tsx/esm/api';

/** The approximate length of a part, in characters. */
const PART_LENGTH = 300_000;

const { readBuildSettings } = await tsImport('../src/core/build-settings.ts', import.meta.url);
const { splashPicture } = await tsImport('../src/theme/splash.ts', import.meta.url);
const [pagePath] = process.argv.slice(2);
const splash = splashPicture(readBuildSettings(process.env));

/**
 * Returns the highest number in a module's code: its own ID, the ID of a module that it imports, or a number
 * in the name of a file that it loads later. Such file names change with most releases.
 */
const getHighestNumber = (module) =>
  Math.max(...(/^.*\},(\d+,[[{].*)$/s.exec(module)?.[1].match(/\d+/g) ?? [Number.MAX_VALUE]));

/**
 * Splits the code between modules. A new module changes the IDs of all modules after it. So modules that
 * mention only low IDs come first, because their parts stay the same between releases.
 */
function splitCode(code) {
  const [modules, ...calls] = code.split(/^(?=__r\()/m);
  const parts = [''];
  for (const module of modules
    .split(/^(?=__d\()/m)
    .sort((first, second) => getHighestNumber(first) - getHighestNumber(second))) {
    if (parts.at(-1).length > PART_LENGTH) parts.push('');
    parts.push(parts.pop() + module);
  }
  parts.push(parts.pop() + calls.join(''));
  return parts;
}

function replaceScript(tag, folder, name) {
  const file = join(dirname(pagePath), folder, `${name}.js`);
  const parts = splitCode(readFileSync(file, 'utf8'));
  rmSync(file);
  return parts
    .map((part) => {
      const partName = `index-${createHash('md5').update(part).digest('hex')}`;
      writeFileSync(join(dirname(pagePath), folder, `${partName}.js`), part);
      return tag.replace(name, partName);
    })
    .join('');
}

writeFileSync(
  pagePath,
  readFileSync(pagePath, 'utf8')
    .replace('<!-- splash -->', () => splash)
    .replace(/<script src="([^"]*\/)(index-\w+)\.js"[^>]*><\/script>/, replaceScript),
);
