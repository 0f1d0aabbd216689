import { startShopServer } from './server';

const { PORT, WEB_ROOT, HOST } = process.env;

startShopServer({ port: Number(PORT || 4300), webRoot: WEB_ROOT || undefined, host: HOST || undefined })
  .then(({ url }) => console.log(`Shop server: ${url}  (tools for trying things out: ${url}/dev)`))
  .catch((error) => {
    console.error(error.message);
    process.exitCode = 1;
  });
