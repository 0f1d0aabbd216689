// Runs the tests next to the changed files and in the folders above them, for `npm run check`. Tests elsewhere
// that import a changed file run only in `npm test`, because a change to a single translation can affect
// hundreds of them.
import { spawnSync } from 'node:child_process';
import { existsSync, readdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { root, runJest } from './machine.mjs';

const listGitFiles = (...args) =>
  spawnSync('git', args, { cwd: root, encoding: 'utf8' }).stdout.split('\n').filter(Boolean);

const hasTests = (folder) =>
  existsSync(join(root, folder)) &&
  readdirSync(join(root, folder)).some((name) => /\.test\.tsx?$/.test(name));

/** Returns the folder of a file or folder, and all folders above it. */
function getParentFolders(path) {
  const folder = dirname(path);
  return folder === '.' ? [] : [folder, ...getParentFolders(folder)];
}

const changedFiles = [
  // List both the old and the new path of renamed files.
  ...listGitFiles('diff', '--name-only', '--no-renames', '--relative', 'HEAD'),
  ...listGitFiles('ls-files', '--others', '--exclude-standard'),
];
const testFolders = [...new Set(changedFiles.flatMap(getParentFolders))].filter(hasTests);
const patterns = testFolders.map((folder) => `/${folder}/[^/]+$`);
if (patterns.length && !runJest(['--passWithNoTests', ...patterns])) process.exit(1);
