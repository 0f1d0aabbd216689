// Runs the tests in the folders of the changed files, for `npm run check`. Tests elsewhere that import a
// changed file run only in `npm test`, because a change to a single translation can affect hundreds of them.
import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { getBinPath, root, run } from './machine.mjs';

const listGitFiles = (...args) =>
  spawnSync('git', args, { cwd: root, encoding: 'utf8' }).stdout.split('\n').filter(Boolean);

const hasTests = (folder) =>
  existsSync(join(root, folder)) &&
  readdirSync(join(root, folder)).some((name) => /\.test\.tsx?$/.test(name));

/** Returns the nearest folder with tests, starting with the file's own folder. */
function getTestFolder(file) {
  let folder = dirname(file);
  while (folder !== '.' && !hasTests(folder)) folder = dirname(folder);
  return folder;
}

const changedFiles = [
  ...listGitFiles('diff', '--name-only', '--relative', 'HEAD'),
  ...listGitFiles('ls-files', '--others', '--exclude-standard'),
];
const testFolders = new Set(changedFiles.map(getTestFolder));
testFolders.delete('.');
const patterns = [...testFolders].map((folder) => `/${folder}/[^/]+$`);
if (patterns.length && !run(getBinPath('jest'), ['--passWithNoTests', ...patterns])) process.exit(1);
