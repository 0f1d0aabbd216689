// npm run web: the application with live reload, beside a shop server.
import { spawn } from 'node:child_process';
import { startShop, trial } from './application.mjs';
import { bin, installPackages, root } from './machine.mjs';

installPackages();
const { address } = await startShop(process.env.PORT ?? 4300);
const expo = spawn(bin('expo'), ['start', '--web', ...process.argv.slice(2)], {
  cwd: root,
  env: { ...process.env, ...trial(address) },
  stdio: 'inherit',
});
expo.on('exit', (code) => process.exit(code ?? 0));
