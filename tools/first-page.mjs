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

/**
 * The highest number that a module mentions: its own, those of the modules that it uses, or one in the name of a file that
 * it loads later. Such names change with most releases.
 */
const highestNumber = (module) =>
  Math.max(...(/^.*\},(\d+,[[{].*)$/s.exec(module)?.[1].match(/\d+/g) ?? [Number.MAX_VALUE]));

/**
 * Cuts between modules. A release that adds one gives new numbers to all after it, so those that mention only low ones
 * come first and stay as they are.
 */
function cut(code) {
  const [modules, ...calls] = code.split(/^(?=__r\()/m);
  const parts = [''];
  for (const module of modules
    .split(/^(?=__d\()/m)
    .sort((one, other) => highestNumber(one) - highestNumber(other))) {
    if (parts.at(-1).length > PART) parts.push('');
    parts.push(parts.pop() + module);
  }
  parts.push(parts.pop() + calls.join(''));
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
