// Post-processes the bundled index.html. Adds the brand's splash screen, which is visible before any script
// has loaded, and splits the app's script into parts. Browsers parse the parts in parallel and, after a
// release, load only the parts that have changed.
import { createHash } from 'node:crypto';
import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { tsImport } from 'tsx/esm/api';

/** The approximate length of a script part, in characters. */
const PART_LENGTH = 300_000;

const { readBuildSettings } = await tsImport('../src/core/build-settings.ts', import.meta.url);
const { splashPicture } = await tsImport('../src/theme/splash.ts', import.meta.url);
const [pagePath] = process.argv.slice(2);
const splashMarkup = splashPicture(readBuildSettings(process.env));

/**
 * Returns the highest module ID in a module's definition, which contains its own ID and those of its imports.
 * For lazily loaded imports, the definition also contains file names, and numbers in these names count as IDs
 * too. This usually moves such modules to the end, where they belong, because most releases change the file
 * names.
 */
const getHighestId = (module) =>
  Math.max(...(/^.*\},(\d+,[[{].*)$/s.exec(module)?.[1].match(/\d+/g) ?? [Number.MAX_VALUE]));

/**
 * Splits the code into parts, but never within a module. Modules that mention only low IDs come first. A new
 * module changes only the IDs after its own, so the first parts stay the same between releases.
 */
function splitCode(code) {
  const [modules, ...calls] = code.split(/^(?=__r\()/m);
  const parts = [''];
  for (const module of modules
    .split(/^(?=__d\()/m)
    .sort((first, second) => getHighestId(first) - getHighestId(second))) {
    if (parts.at(-1).length > PART_LENGTH) parts.push('');
    parts.push(parts.pop() + module);
  }
  parts.push(parts.pop() + calls.join(''));
  return parts;
}

function replaceScript(tag, folder, name) {
  const scriptPath = join(dirname(pagePath), folder, `${name}.js`);
  const parts = splitCode(readFileSync(scriptPath, 'utf8'));
  rmSync(scriptPath);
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
    .replace('<!-- splash -->', () => splashMarkup)
    .replace(/<script src="([^"]*\/)(index-\w+)\.js"[^>]*><\/script>/, replaceScript),
);
