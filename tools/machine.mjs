// What this machine must have before anything else runs. Plain JavaScript without packages, since it installs them.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Ends the program with one sentence that says what to do. */
export function stop(sentence) {
  console.error(`\n${sentence}\n`);
  process.exit(1);
}

export function run(command, args, options = {}) {
  return spawnSync(command, args, { cwd: root, stdio: 'inherit', ...options }).status === 0;
}

/** A program of an installed package. */
export function bin(name) {
  return join(root, 'node_modules', '.bin', name);
}

/** Reads the files of settings that the bundler reads too. What is set first counts. */
export function loadSettings(mode) {
  for (const name of [`.env.${mode}.local`, '.env.local', `.env.${mode}`, '.env'])
    if (existsSync(join(root, name))) process.loadEnvFile(join(root, name));
}

function checkNode() {
  const wanted = [20, 19, 4];
  const found = process.versions.node.split('.').map(Number);
  const difference = wanted.map((part, i) => found[i] - part).find((part) => part !== 0) ?? 0;
  if (difference < 0) {
    stop(
      `This needs Node ${wanted.join('.')} or later, and this is ${process.versions.node}: install a newer one.`,
    );
  }
}

/** Whether npm has installed the versions in the lock file, apart from optional packages for other systems. */
function hasPackages() {
  const readPackages = (path) => JSON.parse(readFileSync(join(root, path), 'utf8')).packages;
  const installedList = 'node_modules/.package-lock.json';
  if (!existsSync(join(root, installedList))) return false;
  const installed = readPackages(installedList);
  return Object.entries(readPackages('package-lock.json')).every(
    ([path, { version, optional }]) => path === '' || optional || installed[path]?.version === version,
  );
}

/** Installs the packages if some are missing or have another version than in the lock file. */
export function installPackages() {
  checkNode();
  if (hasPackages()) return;
  console.log('Installing packages (a minute or two the first time) ...');
  if (!run('npm', ['ci', '--prefer-offline', '--no-audit', '--no-fund', '--loglevel=error'])) {
    stop('The packages could not be installed: check the connection to the npm registry and start again.');
  }
}

const browsers = [
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
  'microsoft-edge',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
];

function find(program) {
  if (program.includes('/')) return existsSync(program) ? program : undefined;
  return (process.env.PATH ?? '')
    .split(delimiter)
    .map((folder) => join(folder, program))
    .find((path) => existsSync(path));
}

function installFromDebian(...packages) {
  const asRoot = (args) =>
    process.getuid?.() === 0 ? run(args[0], args.slice(1)) : run('sudo', ['-n', ...args]);
  const install = ['apt-get', 'install', '-y', '-qq', '--no-install-recommends', ...packages];
  return asRoot(install) || (asRoot(['apt-get', 'update', '-qq']) && asRoot(install));
}

/** The path of a Chromium: the one named by BROWSER_PATH, one of this machine, else Debian's package. */
export function findBrowser() {
  const named = process.env.BROWSER_PATH;
  if (named)
    return find(named) ?? stop(`There is no browser at ${named}: set BROWSER_PATH to a Chromium or Chrome.`);
  const found = browsers.map(find).find(Boolean);
  if (found) return found;
  if (find('apt-get')) {
    console.log('Installing Chromium and Chinese fonts ...');
    if (installFromDebian('chromium', 'fonts-noto-cjk')) return find('chromium');
  }
  return stop('No Chromium was found: install Chromium or Chrome, or set BROWSER_PATH to the program.');
}

/** Whether journeys can run in WebKit, the engine of Safari. Only a build server installs it by itself. */
export function findWebKit() {
  const isThere = () => Boolean(find('WebKitWebDriver') && find('Xvfb'));
  if (!isThere() && process.env.CI && find('apt-get')) {
    console.log('Installing WebKit ...');
    if (!installFromDebian('webkit2gtk-driver', 'xvfb', 'fonts-noto-cjk'))
      stop("WebKit could not be installed: check the connection to Debian's packages and start again.");
  }
  return isThere();
}
