// npm start: serves the app and the shop server at one URL. Needs only Node.
import { createServer } from 'node:net';
import { exitWithError, installPackages, loadEnvFiles } from './machine.mjs';

const port = Number(process.env.PORT ?? 4300);

function isPortFree() {
  return new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen(port, '127.0.0.1', () => probe.close(() => resolve(true)));
  });
}

installPackages();
if (!(await isPortFree())) {
  exitWithError(
    `Port ${port} is in use. Stop the program that uses it, or choose another port with PORT=${port + 1} npm start.`,
  );
}
const { bundleForBrowser, startShop, webRoot } = await import('./application.mjs');
// Load `.env.local`, so that brands can try out their own settings. Tests ignore this file.
loadEnvFiles('production');
bundleForBrowser();
const { address, server } = await startShop(port, { webRoot });
console.log(`\nThe shop is open at ${address}\n`);
server.removeAllListeners('exit');
server.on('exit', () =>
  exitWithError('The shop server has stopped. See the errors above, and restart it with npm start.'),
);
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit(0));
