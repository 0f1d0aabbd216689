// npm run web, npm run ios, npm run android: the application with live reload, beside a shop server. On phones the
// brand's own servers take its place once they are set.
import { spawn, spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';
import { findShop, trial } from './application.mjs';
import { bin, installPackages, loadSettings, root } from './machine.mjs';

const [system, ...options] = process.argv.slice(2);

/** An Android device reaches a port of this machine only through `adb reverse`, and forgets it when it restarts. */
function keepReachable(port) {
  const sdk = [
    process.env.ANDROID_HOME,
    process.env.ANDROID_SDK_ROOT,
    join(homedir(), 'Library/Android/sdk'),
    join(homedir(), 'Android/Sdk'),
  ].find((folder) => folder && existsSync(folder));
  const adb = (...args) =>
    spawnSync(sdk ? join(sdk, 'platform-tools/adb') : 'adb', args, { encoding: 'utf8' });
  let reached = [];
  const look = () => {
    const devices = [...(adb('devices').stdout ?? '').matchAll(/^(\S+)\tdevice$/gm)].map(([, name]) => name);
    reached = devices.filter(
      (name) =>
        reached.includes(name) || adb('-s', name, 'reverse', `tcp:${port}`, `tcp:${port}`).status === 0,
    );
  };
  look();
  // The build starts an emulator when no device is there.
  setInterval(look, 2000);
}

installPackages();
const env = { ...process.env };
loadSettings('development');
const { EXPO_PUBLIC_API_ENDPOINTS: ownServers, EXPO_PUBLIC_TRIAL_SERVER: otherShop } = process.env;
if (system === 'web' || !(ownServers || otherShop)) {
  const address = await findShop(process.env.PORT ?? 4300);
  Object.assign(env, trial(address));
  if (system === 'android') keepReachable(new URL(address).port);
}
const command = system === 'web' ? ['start', '--web'] : [`run:${system}`];
const expo = spawn(bin('expo'), [...command, ...options], { cwd: root, env, stdio: 'inherit' });
expo.on('exit', (code) => process.exit(code ?? 0));
