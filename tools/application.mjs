// Builds and serves the browser bundle as a trial build for the shop server of the same origin, and starts a phone's.
import { spawn, spawnSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { bin, root, run, stop } from './machine.mjs';

export const webRoot = join(root, 'dist', 'web');

const sources = [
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

/** For bundles that need neither the network nor the files of settings. */
export const offline = { CI: '1', EXPO_NO_DOTENV: '1', EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1' };

function newest(path) {
  if (!existsSync(path)) return 0;
  const entry = statSync(path);
  if (!entry.isDirectory()) return entry.mtimeMs;
  return Math.max(entry.mtimeMs, ...readdirSync(path).map((name) => newest(join(path, name))));
}

/**
 * Bundles the application for the browser unless the last bundle has these settings and is newer than every source file.
 * The settings are those of the environment: tests need the sample shop also where a brand has an `.env.local`.
 */
export function bundleForBrowser() {
  const env = { ...process.env, ...trial('same-origin'), ...offline };
  const mark = join(webRoot, '.bundled');
  const changed = Math.max(...sources.map((path) => newest(join(root, path))));
  const settings = JSON.stringify(
    Object.entries(env)
      .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
      .sort(),
  );
  const isCurrent = () => statSync(mark).mtimeMs > changed && readFileSync(mark, 'utf8') === settings;
  if (existsSync(mark) && isCurrent()) return;
  console.log('Bundling the application ...');
  const isBundled =
    run(bin('expo'), ['export', '--platform', 'web', '--output-dir', webRoot], { env }) &&
    run(process.execPath, [join(root, 'tools/first-page.mjs'), join(webRoot, 'index.html')], { env });
  if (!isBundled) {
    stop('The application could not be bundled: the lines above say where.');
  }
  writeFileSync(mark, settings);
}

/** The environment of a trial build for the shop server at this URL. */
export function trial(address) {
  return {
    EXPO_PUBLIC_TRIAL_SERVER: address,
    // Only releases report their errors, and the bundler takes the release's settings for every export.
    EXPO_PUBLIC_ROLLBAR_CLIENT_ACCESS_TOKEN: '',
  };
}

/** Starts Android's bundle without a phone. Returns which modules have run, see phone-start.mjs; nothing if it fails. */
export function startPhone(shop) {
  const folder = join(root, 'dist', 'phone');
  // Another URL would have the bundler start afresh each time; phone-start.mjs replaces it.
  const settings = trial('http://shop.invalid');
  // Names each module by its path.
  const names = { EXPO_USE_METRO_REQUIRE: '1' };
  const env = { ...process.env, ...settings, ...names, ...offline };
  const args = ['export', '--platform', 'android', '--no-bytecode', '--no-minify', '--output-dir', folder];
  if (!run(bin('expo'), args, { env })) return;
  const { fileMetadata } = JSON.parse(readFileSync(join(folder, 'metadata.json'), 'utf8'));
  const script = join(root, 'tools', 'phone-start.mjs');
  const { status, stdout } = spawnSync(
    process.execPath,
    [script, join(folder, fileMetadata.android.bundle), shop],
    { encoding: 'utf8', stdio: ['ignore', 'pipe', 'inherit'] },
  );
  if (status === 0) return JSON.parse(stdout);
}

/** The URL of the shop server that another window has started on this port, or else of a new one. */
export async function findShop(port) {
  const address = `http://localhost:${port}`;
  const isOpen = await fetch(`${address}/maintenance.json`).then(
    ({ ok }) => ok,
    () => false,
  );
  return isOpen ? address : (await startShop(port)).address;
}

/** Starts the shop server; resolves to its URL once it answers. */
export function startShop(port, options = {}) {
  return new Promise((resolve, reject) => {
    const server = spawn(process.execPath, ['--import', 'tsx', 'shop-server/main.ts'], {
      cwd: root,
      env: { ...process.env, PORT: String(port), ...(options.webRoot ? { WEB_ROOT: options.webRoot } : {}) },
      stdio: ['ignore', 'pipe', 'inherit', 'ipc'],
    });
    process.on('exit', () => server.kill());
    server.stdout.on('data', (text) => {
      const address = /http:\/\/\S+/.exec(String(text))?.[0];
      if (address) resolve({ address, server });
      if (options.verbose) process.stdout.write(text);
    });
    server.on('exit', (code) => reject(new Error(`The shop server ended with code ${code}.`)));
  });
}
