// Installs the packages and browsers that the other tools need. Uses no packages itself, because it has to
// run before they are installed.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { basename, delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Prints the message and exits with an error code. The message should say what to do. */
export function exitWithError(message) {
  console.error(`\n${message}\n`);
  process.exit(1);
}

/**
 * Runs a program and returns whether it succeeded. Run the scripts of packages with `process.execPath`, because
 * Windows can't start the programs in `node_modules/.bin` without a shell.
 */
export function run(command, args, options = {}) {
  return spawnSync(command, args, { cwd: root, stdio: 'inherit', ...options }).status === 0;
}

/**
 * Runs Jest with more memory for new objects. With V8's default, the garbage collector takes a tenth of the
 * time.
 */
export function runJest(args, options) {
  const nodeArgs = ['--max-semi-space-size=64', 'node_modules/jest/bin/jest.js'];
  return run(process.execPath, [...nodeArgs, ...args], options);
}

/** Loads the same `.env` files as the bundler. Variables that are already set keep their values. */
export function loadEnvFiles(mode) {
  for (const name of [`.env.${mode}.local`, '.env.local', `.env.${mode}`, '.env'])
    if (existsSync(join(root, name))) process.loadEnvFile(join(root, name));
}

function checkNodeVersion() {
  const requiredVersion = [20, 19, 4];
  const currentVersion = process.versions.node.split('.').map(Number);
  const versionDifference =
    requiredVersion.map((part, i) => currentVersion[i] - part).find((part) => part !== 0) ?? 0;
  if (versionDifference < 0) {
    exitWithError(
      `Node ${requiredVersion.join('.')} or later is required, but this is ${process.versions.node}. Install a newer version.`,
    );
  }
}

/** Whether the installed packages match the lock file, apart from optional packages for other systems. */
function hasCurrentPackages() {
  const readPackages = (path) => JSON.parse(readFileSync(join(root, path), 'utf8')).packages;
  const installedLockFile = 'node_modules/.package-lock.json';
  if (!existsSync(join(root, installedLockFile))) return false;
  const installedPackages = readPackages(installedLockFile);
  return Object.entries(readPackages('package-lock.json')).every(
    ([path, { version, optional }]) =>
      path === '' || optional || installedPackages[path]?.version === version,
  );
}

/** Installs the packages if one of them is missing or its version differs from the lock file. */
export function installPackages() {
  checkNodeVersion();
  if (hasCurrentPackages()) return;
  console.log('Installing packages (a minute or two the first time) ...');
  const installCommand = 'npm ci --prefer-offline --no-audit --no-fund --loglevel=error';
  // Use a shell, because Windows can't start npm without one.
  if (!run(installCommand, [], { shell: true })) {
    exitWithError(
      'The packages could not be installed. Check the connection to the npm registry and try again.',
    );
  }
}

const browserPrograms = [
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
  'microsoft-edge',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:/Program Files/Google/Chrome/Application/chrome.exe',
];

function findProgram(program) {
  if (program !== basename(program)) return existsSync(program) ? program : undefined;
  return (process.env.PATH ?? '')
    .split(delimiter)
    .map((folder) => join(folder, program))
    .find((path) => existsSync(path));
}

function installDebianPackages(...packages) {
  const runAsRoot = (args) =>
    process.getuid?.() === 0 ? run(args[0], args.slice(1)) : run('sudo', ['-n', ...args]);
  const installCommand = ['apt-get', 'install', '-y', '-qq', '--no-install-recommends', ...packages];
  return runAsRoot(installCommand) || (runAsRoot(['apt-get', 'update', '-qq']) && runAsRoot(installCommand));
}

/**
 * Returns the path of a Chromium browser: the one in BROWSER_PATH, or else an installed one. On Debian,
 * installs Chromium if there is none.
 */
export function findBrowser() {
  const configuredPath = process.env.BROWSER_PATH;
  if (configuredPath)
    return (
      findProgram(configuredPath) ??
      exitWithError(`There is no browser at ${configuredPath}. Set BROWSER_PATH to Chromium or Chrome.`)
    );
  const installedBrowser = browserPrograms.map(findProgram).find(Boolean);
  if (installedBrowser) return installedBrowser;
  if (findProgram('apt-get')) {
    console.log('Installing Chromium and Chinese fonts ...');
    if (installDebianPackages('chromium', 'chromium-headless-shell', 'fonts-noto-cjk'))
      return findProgram('chromium');
  }
  return exitWithError(
    'Chromium was not found. Install Chromium or Chrome, or set BROWSER_PATH to the program.',
  );
}

/** Returns the path of Chromium's headless shell, unless it is missing or BROWSER_PATH sets another browser. */
export const findHeadlessShell = () =>
  process.env.BROWSER_PATH ? undefined : findProgram('chromium-headless-shell');

/**
 * Returns whether end-to-end tests can run in WebKit, Safari's engine. On CI, installs WebKit if it is
 * missing.
 */
export function ensureWebKit() {
  const isInstalled = () => Boolean(findProgram('WebKitWebDriver') && findProgram('Xvfb'));
  if (!isInstalled() && process.env.CI && findProgram('apt-get')) {
    console.log('Installing WebKit ...');
    if (!installDebianPackages('webkit2gtk-driver', 'xvfb', 'fonts-noto-cjk'))
      exitWithError(
        "WebKit could not be installed. Check the connection to Debian's packages and try again.",
      );
  }
  return isInstalled();
}
