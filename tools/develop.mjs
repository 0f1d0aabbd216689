// npm run web, npm run ios, npm run android: runs the app with live reload. Uses a local shop server, unless
// `.env.local` sets another server.
import { spawn, spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { homedir } from 'node:os';
import { join } from 'node:path';
import { getShopUrl, getTrialEnv } from './application.mjs';
import { installPackages, loadEnvFiles, root } from './machine.mjs';

const [platform, ...options] = process.argv.slice(2);

/** Lets Android devices connect to a port of this machine, even if they restart or are connected later. */
function keepPortForwarded(port) {
  const sdk = [
    process.env.ANDROID_HOME,
    process.env.ANDROID_SDK_ROOT,
    join(homedir(), 'Library/Android/sdk'),
    join(homedir(), 'Android/Sdk'),
    join(homedir(), 'AppData/Local/Android/Sdk'),
  ].find((folder) => folder && existsSync(folder));
  const adb = (...args) =>
    spawnSync(sdk ? join(sdk, 'platform-tools/adb') : 'adb', args, { encoding: 'utf8' });
  let connectedDevices = [];
  const forwardPort = () => {
    const deviceNames = [...(adb('devices').stdout ?? '').matchAll(/^(\S+)\tdevice$/gm)].map(
      ([, name]) => name,
    );
    connectedDevices = deviceNames.filter(
      (name) =>
        connectedDevices.includes(name) ||
        adb('-s', name, 'reverse', `tcp:${port}`, `tcp:${port}`).status === 0,
    );
  };
  forwardPort();
  // Repeat this for devices that restart, and for the emulator that the build starts if no device is
  // connected.
  setInterval(forwardPort, 2000);
}

installPackages();
const env = { ...process.env };
loadEnvFiles('development');
const { EXPO_PUBLIC_API_ENDPOINTS: brandServers, EXPO_PUBLIC_TRIAL_SERVER: trialServer } = process.env;
if (!brandServers && !trialServer) {
  const shopUrl = await getShopUrl(process.env.PORT ?? 4300);
  Object.assign(env, getTrialEnv(shopUrl));
  if (platform === 'android') keepPortForwarded(new URL(shopUrl).port);
}
const expoCommand = platform === 'web' ? ['start', '--web'] : [`run:${platform}`];
const expoProcess = spawn(process.execPath, ['node_modules/expo/bin/cli', ...expoCommand, ...options], {
  cwd: root,
  env,
  stdio: 'inherit',
});
expoProcess.on('exit', (code) => process.exit(code ?? 0));
