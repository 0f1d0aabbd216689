// npm start: the application and the shop server at one URL, on a machine with nothing but Node.
import { createServer } from 'node:net';
import { installPackages, loadSettings, stop } from './machine.mjs';

const port = Number(process.env.PORT ?? 4300);

function isFree() {
  return new Promise((resolve) => {
    const probe = createServer();
    probe.once('error', () => resolve(false));
    probe.listen(port, '127.0.0.1', () => probe.close(() => resolve(true)));
  });
}

installPackages();
if (!(await isFree())) {
  stop(
    `Port ${port} is taken: stop the program that uses it, or choose another with PORT=${port + 1} npm start.`,
  );
}
const { bundleForBrowser, startShop, webRoot } = await import('./application.mjs');
// Here a brand tries its own settings. Tests leave `.env.local` out.
loadSettings('production');
bundleForBrowser();
const { address, server } = await startShop(port, { webRoot });
console.log(`\nThe shop is open at ${address}\n`);
server.removeAllListeners('exit');
server.on('exit', () =>
  stop('The shop server has ended: the lines above say why. Start again with npm start.'),
);
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit(0));
