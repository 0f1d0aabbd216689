/*
 * Starts the shop server from environment settings, logs its URL and then hands a list of picture
 * names to the prerenderer. An empty variable counts as unset, so an empty PORT gives 4300.
 */
import { prerenderPictures } from './drawings/serve-pictures';
import { startShopServer } from './server';

const firstScreenPictures = [
  'poster-autumn_en',
  'coat-camel',
  'lamp-mustard',
  'tee-white',
  'teapot-moss',
  'jumper-moss',
  'bag-black',
  'shirt-indigo',
  'socks-moss',
  'mug-teal',
  'poster-clothes_en',
  'poster-home_en',
  'poster-dining_en',
  'poster-giving_en',
  'banner-new',
  'poster-delivery_en',
  'poster-table_en',
  'poster-kitchen_en',
  'poster-gifts_en',
  'poster-membership_en',
];

const { PORT, WEB_ROOT, HOST } = process.env;

startShopServer({ port: Number(PORT || 4300), webRoot: WEB_ROOT || undefined, host: HOST || undefined })
  .then(({ url }) => {
    console.log(`Shop server: ${url}  (developer tools: ${url}/dev)`);
    return prerenderPictures(firstScreenPictures);
  })
  .catch((error) => {
    // Also reached when prerendering fails. Setting the exit code, rather than exiting, leaves a
    // server that is already running alone.
    console.error(error.message);
    process.exitCode = 1;
  });

// Exit when the parent process ends, even if the parent crashes.
process.on('disconnect', () => process.exit());
