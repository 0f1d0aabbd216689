// Bundles the app for browsers, starts the shop server, and runs the Android bundle without a phone.
import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { exitWithError, root, run } from './machine.mjs';

export const webRoot = join(root, 'dist', 'web');

const sourcePaths = [
  'tools/application.mjs',
  'tools/first-page.mjs',
  'src',
  'assets',
  'public',
  'index.ts',
  'app.config.ts',
  'plugins',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
];

/** Environment variables for bundling without a network connection and without `.env` files. */
export const offlineEnv = { CI: '1', EXPO_NO_DOTENV: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' };

function getLastModifiedTime(path) {
  if (!existsSync(path)) return 0;
  const stats = statSync(path);
  if (!stats.isDirectory()) return stats.mtimeMs;
  return Math.max(stats.mtimeMs, ...readdirSync(path).map((name) => getLastModifiedTime(join(path, name))));
}

/**
 * Messages that Expo prints for every bundle: its progress, the names of the bundled files, and a reminder
 * that `--no-bytecode` is only for debugging.
 */
const ROUTINE_MESSAGES =
  /^(?:› .+:\n(?:.+\n)*|(?:Using src\/app|Starting Metro|\w+ Bundled|Exported:|Bytecode makes) .+\n)\n*/gm;

/** Bundles an app with `expo export`. Prints only warnings and errors. Returns whether it succeeded. */
export function exportBundle(args, options) {
  const expoPath = join(root, 'node_modules/expo/bin/cli');
  const { status, stdout, stderr } = spawnSync(process.execPath, [expoPath, 'export', ...args], {
    cwd: root,
    encoding: 'utf8',
    maxBuffer: Number.POSITIVE_INFINITY,
    ...options,
  });
  const messages = `${stderr}${stdout}`.replace(ROUTINE_MESSAGES, '').trim();
  if (messages) console.error(messages);
  return status === 0;
}

/**
 * Bundles the app for browsers, unless the last bundle has the same settings and is newer than all source
 * files. Takes the settings from environment variables instead of `.env` files, because tests need the sample
 * shop's settings even if a brand has an `.env.local`.
 */
export function bundleForBrowser() {
  const env = { ...process.env, ...getTrialEnv('same-origin'), ...offlineEnv };
  const markerPath = join(webRoot, '.bundled');
  const lastChangeTime = Math.max(...sourcePaths.map((path) => getLastModifiedTime(join(root, path))));
  const serializedSettings = JSON.stringify(
    Object.entries(env)
      .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
      .sort(),
  );
  const isUpToDate = () =>
    statSync(markerPath).mtimeMs > lastChangeTime && readFileSync(markerPath, 'utf8') === serializedSettings;
  if (existsSync(markerPath) && isUpToDate()) return;
  console.log('Bundling the app (about a minute the first time) ...');
  const isBundled =
    exportBundle(['--platform', 'web', '--output-dir', webRoot], { env }) &&
    run(process.execPath, [join(root, 'tools/first-page.mjs'), join(webRoot, 'index.html')], { env });
  if (!isBundled) {
    exitWithError('The app could not be bundled. See the errors above.');
  }
  writeFileSync(markerPath, serializedSettings);
}

/** Returns the environment variables for a trial build that uses the shop server at this URL. */
export function getTrialEnv(shopUrl) {
  return {
    EXPO_PUBLIC_TRIAL_SERVER: shopUrl,
    // Turn off error reports. Otherwise, `npm start` would use the token in `.env.production`.
    EXPO_PUBLIC_ROLLBAR_CLIENT_ACCESS_TOKEN: '',
  };
}

/**
 * Bundles the app for Android and runs the bundle in Node (see phone-start.mjs). Returns a report of the
 * modules that ran, or `undefined` on failure.
 */
export function runAndroidBundle(shopUrl) {
  const bundleFolder = join(root, 'dist', 'phone');
  // Always bundle with the same URL, because a new URL would invalidate the bundler's cache. phone-start.mjs
  // redirects the requests to `shopUrl`.
  const trialEnv = getTrialEnv('http://shop.invalid');
  // Makes the bundler identify modules by path instead of by number.
  const moduleNameEnv = { EXPO_USE_METRO_REQUIRE: '1' };
  const env = { ...process.env, ...trialEnv, ...moduleNameEnv, ...offlineEnv };
  console.log('Bundling the app for Android (about a minute the first time) ...');
  const args = ['--platform', 'android', '--no-bytecode', '--no-minify', '--output-dir', bundleFolder];
  if (!exportBundle(args, { env })) return;
  const { fileMetadata } = JSON.parse(readFileSync(join(bundleFolder, 'metadata.json'), 'utf8'));
  const scriptPath = join(root, 'tools', 'phone-start.mjs');
  const { status, stdout } = spawnSync(
    process.execPath,
    [scriptPath, join(bundleFolder, fileMetadata.android.bundle), shopUrl],
    { encoding: 'utf8', stdio: ['ignore', 'pipe', 'inherit'] },
  );
  if (status === 0) return JSON.parse(stdout);
}

/** Returns the URL of the shop server on this port, and starts the server if it is not running. */
export async function getShopUrl(port) {
  const shopUrl = `http://localhost:${port}`;
  const isRunning = await fetch(`${shopUrl}/maintenance.json`).then(
    ({ ok }) => ok,
    () => false,
  );
  return isRunning ? shopUrl : (await startShop(port)).address;
}

/** Starts the shop server. Resolves with its URL and process once it accepts requests. */
export function startShop(port, options = {}) {
  return new Promise((resolve, reject) => {
    const server = spawn(process.execPath, ['--import', 'tsx', 'shop-server/main.ts'], {
      cwd: root,
      env: { ...process.env, PORT: String(port), ...(options.webRoot ? { WEB_ROOT: options.webRoot } : {}) },
      stdio: ['ignore', 'pipe', 'inherit', 'ipc'],
    });
    process.on('exit', () => server.kill());
    server.stdout.on('data', (text) => {
      const shopUrl = /http:\/\/\S+/.exec(String(text))?.[0];
      if (shopUrl) resolve({ address: shopUrl, server });
      if (options.verbose) process.stdout.write(text);
    });
    server.on('exit', (code) => reject(new Error(`The shop server exited with code ${code}.`)));
  });
}
