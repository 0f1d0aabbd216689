// Runs the tests beside the changed files, for `npm run check`. All tests that import such a file would be hundreds
// as soon as one text changes; `npm test` runs those.
import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { bin, root, run } from './machine.mjs';

const list = (...args) =>
  spawnSync('git', args, { cwd: root, encoding: 'utf8' }).stdout.split('\n').filter(Boolean);

const hasTests = (folder) =>
  existsSync(join(root, folder)) &&
  readdirSync(join(root, folder)).some((name) => /\.test\.tsx?$/.test(name));

/** The file's folder or, without tests there, the nearest one above that has some. */
function testFolderOf(file) {
  let folder = dirname(file);
  while (folder !== '.' && !hasTests(folder)) folder = dirname(folder);
  return folder;
}

const changed = [
  ...list('diff', '--name-only', '--relative', 'HEAD'),
  ...list('ls-files', '--others', '--exclude-standard'),
];
const folders = new Set(changed.map(testFolderOf));
folders.delete('.');
const patterns = [...folders].map((folder) => `/${folder}/[^/]+$`);
if (patterns.length && !run(bin('jest'), ['--passWithNoTests', ...patterns])) process.exit(1);
